import { BookIcon, ScanIcon } from 'phosphor-react-native';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View, type TextInputInstance } from 'react-native';
import { isRecipientAddress } from '@/base/addresses/isRecipientAddress';
import { wait } from '@/base/wait';
import { AddressBookModal } from '@/components/address-book/AddressBookModal';
import { Input, type InputProps } from '@/components/design-system-ui/input/Input';
import { AddressScanner, type AddressScannerProps } from '@/components/scanner/AddressScanner';
import { requestCameraPermission } from '@/components/scanner/requestCameraPermission';
import { useScanner } from '@/components/scanner/useScanner';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard, setSoftKeyboardMode } from '@/platform/keyboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AddressOverlay } from './AddressOverlay';
import { describeAddress, type TargetChain } from './addressRules';
import { FieldButton } from './FieldButton';
import { useAddressText } from './useAddressText';

const BUTTON_WIDTH = 40;
/** In ms: the keyboard has left the screen by then. */
const SCANNER_DELAY = 500;

type OwnInputProps = 'leftPart' | 'rightPart' | 'leftPartStyle' | 'rightPartStyle' | 'isError' | 'inputStyle';

export interface InputAddressProps extends Omit<InputProps, OwnInputProps>, TargetChain {
  /** The text belongs to the caller, who has to pass back each text that `onChangeText` reported. */
  value?: string;
  /** The caller's own verdict on the value. */
  isValidValue?: boolean;
  showAvatar?: boolean;
  showAddressBook?: boolean;
  /** Leaves the address of a known account as it was typed, and notes it as recent in any form. */
  keepsText?: boolean;
  /** Notes accepted addresses as recently used. */
  saveAddress?: boolean;
  /** Shows the chain's way to write an address only beside a name. */
  fitNetwork?: boolean;
  scannerProps?: Partial<AddressScannerProps>;
  /** Runs after the field has changed its text by itself while it was not being edited. */
  reValidate?: () => void;
  /** Runs after an address was scanned or picked. */
  onSideEffectChange?: () => void;
}

/** The field for a recipient's or a contract's address: typed, scanned, picked, or found by an on-chain name. */
export function InputAddress({
  ref,
  value = '',
  chain,
  addressPrefix,
  networkGenesisHash,
  isValidValue = true,
  showAvatar = true,
  showAddressBook = false,
  keepsText = false,
  saveAddress = true,
  fitNetwork = false,
  scannerProps,
  reValidate,
  onSideEffectChange,
  onChangeText,
  onFocus,
  onBlur,
  ...inputProps
}: InputAddressProps) {
  const { qlThemes } = useQuilletTheme();
  const { label, disabled, readonly } = inputProps;
  const input = useRef<TextInputInstance>(null);
  useImperativeHandle<TextInputInstance | null, TextInputInstance | null>(ref, () => input.current);
  const [isFocused, setIsFocused] = useState(false);
  const [isBookOpen, setIsBookOpen] = useState(false);
  useEffect(() => setSoftKeyboardMode('resize'), []);

  const { changeText, name } = useAddressText({
    value,
    chain,
    addressPrefix,
    networkGenesisHash,
    keepsText,
    saveAddress,
    onChangeText,
    reValidate,
    input,
  });
  const enter = (address: string) => {
    changeText(address);
    onSideEffectChange?.();
  };

  const scanner = useScanner((text) => {
    if (!isRecipientAddress(text)) return i18n.errorMessage.isNotAnAddress;
    enter(text);
    return undefined;
  });
  const scan = async () => {
    dismissKeyboard();
    if ((await requestCameraPermission()) === 'granted') {
      await wait(SCANNER_DELAY);
      scanner.open();
    }
  };

  const isValid = isValidValue && isRecipientAddress(value);
  const isDescribed = isValid && !isFocused;
  const avatarSize = showAvatar ? (label ? 20 : 24) : 0;
  const buttonsWidth = showAddressBook ? 2 * BUTTON_WIDTH : BUTTON_WIDTH;

  const buttonProps = { disabled, readonly };
  return (
    <>
      <Input
        autoCapitalize="none"
        autoCorrect={false}
        spellCheck={false}
        {...inputProps}
        ref={input}
        value={value}
        isError={!isValid}
        onChangeText={changeText}
        onFocus={(event) => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setIsFocused(false);
          onBlur?.(event);
        }}
        leftPart={
          <AddressOverlay
            address={value}
            description={isDescribed ? describeAddress(value, name, addressPrefix, fitNetwork) : undefined}
            avatarSize={avatarSize}
            readonly={readonly}
          />
        }
        leftPartStyle={{ right: buttonsWidth + qlThemes.paddingXXS }}
        rightPart={
          <View style={{ flexDirection: 'row', marginRight: qlThemes.marginXXS }}>
            {showAddressBook && (
              <FieldButton
                {...buttonProps}
                icon={BookIcon}
                title={i18n.header.addressBook}
                onPress={() => setIsBookOpen(true)}
              />
            )}
            <FieldButton {...buttonProps} icon={ScanIcon} title={i18n.title.scanQrCode} onPress={() => void scan()} />
          </View>
        }
        inputStyle={[
          { paddingRight: buttonsWidth + 4 },
          showAvatar && { paddingLeft: qlThemes.sizeSM + avatarSize + qlThemes.sizeXS },
          // Not its opacity: iOS gives no touches to what can't be seen.
          isDescribed && { color: 'transparent' },
        ]}
      />
      <AddressScanner {...scannerProps} {...scanner.scannerProps} />
      {showAddressBook && (
        <AddressBookModal
          addressPrefix={addressPrefix}
          networkGenesisHash={networkGenesisHash}
          value={value}
          modalVisible={isBookOpen}
          setVisible={setIsBookOpen}
          onSelect={enter}
        />
      )}
    </>
  );
}
