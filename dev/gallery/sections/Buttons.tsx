/*
 * Shows the design system's button in its types, sizes, shapes and layouts. Lists of names drive
 * the first three groups, so a new entry in a list adds its samples without further markup. No
 * button gets an onPress, so the samples are there to be looked at and pressed without effect.
 */
import { HeartIcon, PlusIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Button, Icon } from '@/components/design-system-ui';
import { Case } from '../Case';

/**
 * The const assertion keeps the literal names; as plain strings they would not fit a prop that
 * takes only certain names. The order here is the order on the page.
 */
const types = ['primary', 'secondary', 'warning', 'danger', 'ghost'] as const;
const sizes = ['xs', 'sm', 'md', 'lg', 'xl'] as const;
/**
 * An icon given as a function draws itself in the colour it is called with, so one function serves
 * all types and the disabled state. The samples with only an icon pass a finished element instead,
 * which has no such colour.
 */
const drawIcon = (color: string) => <Icon phosphorIcon={HeartIcon} weight="fill" size="lg" iconColor={color} />;

/**
 * Five types with four buttons each make 20 samples. The shapes are drawn twice, first enabled and
 * then disabled; that flag is turned into text for the key because React's key type takes no
 * boolean.
 */
export default function Buttons() {
  return (
    <>
      {types.map((type) => (
        <Case key={type} name={`${type}: plain, with an icon, loading, disabled`}>
          <View style={styles.row}>
            <Button type={type} size="xs">
              Send
            </Button>
            <Button type={type} size="xs" icon={drawIcon}>
              Like
            </Button>
            <Button type={type} size="xs" loading>
              Wait
            </Button>
            <Button type={type} size="xs" disabled icon={drawIcon}>
              No
            </Button>
          </View>
        </Case>
      ))}
      <Case name="Sizes xs to xl">
        {sizes.map((size) => (
          <Button key={size} size={size}>
            {size}
          </Button>
        ))}
      </Case>
      <Case name="Only an icon: default, square, circle, squircle; disabled">
        {[false, true].map((disabled) => (
          <View key={String(disabled)} style={styles.row}>
            {(['default', 'square', 'circle', 'squircle'] as const).map((shape) => (
              <Button
                key={shape}
                shape={shape}
                disabled={disabled}
                icon={<Icon phosphorIcon={PlusIcon} weight="bold" size="md" />}
              />
            ))}
          </View>
        ))}
      </Case>
      <Case name="Side by side; long label; content at the left; own pressed look">
        <View style={styles.row}>
          <Button block type="secondary">
            Cancel
          </Button>
          <Button block icon={drawIcon}>
            A label that is far too long
          </Button>
        </View>
        <View style={styles.row}>
          <Button block type="secondary" icon={drawIcon}>
            Отклонить
          </Button>
          <Button block icon={drawIcon}>
            Подтвердить
          </Button>
        </View>
        <Button type="secondary" contentAlign="left" icon={drawIcon} activeStyle={{ backgroundColor: '#42C59A' }}>
          Manage accounts
        </Button>
      </Case>
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8, alignItems: 'center' } });
