import { HeartIcon } from 'phosphor-react-native';
import { Icon, Typography, WarningText } from '@/components/design-system-ui';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { Case } from '../Case';

const longText = 'A long text that does not fit into one line of a narrow phone, and not even into two of them, see? ';
const white = { color: '#fff' };

export default function Texts() {
  return (
    <>
      <Case name="Text: xs, sm, default, md, lg, monospace">
        {(['xs', 'sm', 'default', 'md', 'lg'] as const).map((size) => (
          <Typography.Text key={size} size={size} style={white}>
            {`Body text ${size} 0123456789`}
          </Typography.Text>
        ))}
        <Typography.Text monospace style={white}>
          0x52908400098527886E0F7030069857D2E4169EE7
        </Typography.Text>
      </Case>
      <Case name="Text with an ellipsis after one and after two lines">
        <Typography.Text ellipsis style={white}>
          {longText}
        </Typography.Text>
        <Typography.Text ellipsis numberOfLines={2} style={white}>
          {longText}
        </Typography.Text>
      </Case>
      <Case name="Title: levels 1 to 6, super level 3">
        {([1, 2, 3, 4, 5, 6] as const).map((level) => (
          <Typography.Title key={level} level={level} style={white}>
            {`Title ${level}`}
          </Typography.Title>
        ))}
        <Typography.Title superLevel={3} style={white}>
          46 points
        </Typography.Title>
      </Case>
      <Case name="Link: with an icon, not underlined">
        <Typography.Link size="md" style={white} icon={<Icon phosphorIcon={HeartIcon} size="sm" />}>
          Terms of use
        </Typography.Link>
        <Typography.Link underline={false} size="sm" style={white}>
          Privacy
        </Typography.Link>
      </Case>
      <Case name="WarningText, Warning">
        <WarningText message="Check the address before you send" />
        <WarningText isDanger message="This address is not valid" />
        <Warning title="Keep it safe" message={longText} />
        <Warning isDanger message="Wrong password" />
      </Case>
    </>
  );
}
