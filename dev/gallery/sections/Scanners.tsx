import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/design-system-ui/button/Button';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { AddressScanner } from '@/components/scanner/AddressScanner';
import { requestCameraPermission } from '@/components/scanner/requestCameraPermission';
import { useScanner } from '@/components/scanner/useScanner';
import { Case } from '../Case';

export default function Scanners() {
  const [isOpen, setIsOpen] = useState(false);
  const [texts, setTexts] = useState<string[]>([]);
  const [answer, setAnswer] = useState('none yet');
  const note = (text: string) => setTexts((before) => [...before, text]);

  const strict = useScanner((text) => {
    note(text);
    return text.startsWith('wc:') ? undefined : 'Only connection links can be read here';
  });
  const ask = async (open: () => void) => {
    const permission = await requestCameraPermission(() => setAnswer('refused'));
    if (permission) {
      setAnswer(permission);
      open();
    }
  };
  return (
    <Case name="AddressScanner: closes after the first code; stays open until it finds a connection link">
      <View style={styles.row}>
        <Button size="xs" onPress={() => void ask(() => setIsOpen(true))}>
          Scan any code
        </Button>
        <Button size="xs" onPress={() => void ask(strict.open)}>
          Scan a link
        </Button>
      </View>
      <TextComponent style={styles.text}>{`Camera permission: ${answer}`}</TextComponent>
      <TextComponent style={styles.text}>{`Read: ${texts.join(', ')}`}</TextComponent>
      <AddressScanner
        qrModalVisible={isOpen}
        setQrModalVisible={setIsOpen}
        onPressCancel={() => setIsOpen(false)}
        onChangeAddress={note}
      />
      <AddressScanner {...strict.scannerProps} />
    </Case>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  text: { color: '#fff', fontSize: 12 },
});
