/*
 * Offers the currencies of the static data in a sheet and saves the one that is tapped. The
 * selected mark follows the store and not the tap, so it moves once the new currency has arrived
 * there. The rows are disabled during the save, and the sheet closes after it.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { packagedLogos } from '@/assets/packagedLogos';
import { ownValue } from '@/base/ownValue';
import { staticData } from '@/chain-registry/static-data/staticData';
import { StaticKey } from '@/chain-registry/static-data/StaticKey';
import { Icon, Image, QlModal, SelectItem } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import type { CurrencyCode } from '@/core/messages/records/prices';
import { savePriceCurrency } from '@/core/messages/requests';
import { useAppSelector } from '@/core/store/store';
import { getCurrencySymbol } from './currencies';

/**
 * Read once when the module loads. Each code here must also be known to `getCurrencySymbol`, which
 * throws for others and would break the drawing of its row.
 */
const currencies = Object.entries(staticData[StaticKey.CURRENCY_SYMBOL]);

export interface CurrencySheetProps {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}

/** The choice of the currency in which values are shown. */
export function CurrencySheet({ isOpen, setIsOpen }: CurrencySheetProps) {
  const current = useAppSelector(({ price }) => price.currency);
  const sheet = useRef<SheetHandle>(null);
  const [isSaving, setIsSaving] = useState(false);

  // The busy flag keeps a second tap from starting another save. A failed save is turned into
  // `false`, so the last two lines still run: the rows are enabled again and the sheet closes with
  // the old currency marked.
  const choose = async (code: string) => {
    setIsSaving(true);
    await savePriceCurrency(code as CurrencyCode).catch(() => false);
    setIsSaving(false);
    sheet.current?.close();
  };

  return (
    <QlModal
      isUseModalV2
      modalBaseV2Ref={sheet}
      modalVisible={isOpen}
      setVisible={setIsOpen}
      modalTitle="Select a currency"
      onBackButtonPress={() => sheet.current?.close()}
    >
      <View style={styles.rows}>
        {currencies.map(([code, { label }]) => (
          <SelectItem
            key={code}
            leftItemIcon={<CurrencyTile code={code} />}
            label={`${code} - ${label}`}
            labelLines={2}
            isSelected={code === current}
            disabled={isSaving}
            wrapperDisableStyle={styles.row}
            onPress={() => void choose(code)}
          />
        ))}
      </View>
    </QlModal>
  );
}

/**
 * A string means that there is no glyph and names a picture instead: "BRL" becomes the key
 * `currency_brl`, while "USD" gives an icon component.
 */
function CurrencyTile({ code }: { code: string }) {
  const { icon } = getCurrencySymbol(code);
  return (
    <View style={styles.tile}>
      {typeof icon === 'string' ? (
        <Image src={ownValue(packagedLogos, `currency_${icon.toLowerCase()}`)} squircleSize={20} />
      ) : (
        <Icon phosphorIcon={icon} size="sm" weight="fill" />
      )}
    </View>
  );
}

/**
 * `row` is applied to disabled rows; full opacity keeps the list from dimming while a choice is
 * saved.
 */
const styles = StyleSheet.create({
  rows: { width: '100%', gap: 8 },
  row: { opacity: 1 },
  tile: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
});
