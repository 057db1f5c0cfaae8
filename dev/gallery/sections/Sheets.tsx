import { XIcon } from 'phosphor-react-native';
import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button, Icon, Input, Modal, QlFullSizeModal, QlModal, Typography } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { Case } from '../Case';

const rows = Array.from({ length: 40 }, (_, index) => `Row ${index + 1}`);

function Opener({
  label,
  children,
}: {
  label: string;
  children: (isOpen: boolean, set: (is: boolean) => void) => ReactNode;
}) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button type="secondary" size="xs" onPress={() => setIsOpen(true)}>
        {label}
      </Button>
      {children(isOpen, setIsOpen)}
    </>
  );
}

function Texts({ texts }: { texts: string[] }) {
  return texts.map((text) => (
    <Typography.Text key={text} size="md" style={styles.text}>
      {text}
    </Typography.Text>
  ));
}

function SecondGeneration() {
  const sheet = useRef<SheetHandle>(null);
  return (
    <Case name="Second generation">
      <Opener label="Sheet">
        {(isOpen, setIsOpen) => (
          <QlModal
            isUseModalV2
            modalVisible={isOpen}
            setVisible={setIsOpen}
            modalTitle="Select network"
            modalBaseV2Ref={sheet}
          >
            <Texts texts={rows.slice(0, 5)} />
            <Button onPress={() => sheet.current?.close()}>Close</Button>
          </QlModal>
        )}
      </Opener>
      <Opener label="Sheet with a list, and another above it">
        {(isOpen, setIsOpen) => (
          <QlModal
            isUseModalV2
            modalVisible={isOpen}
            setVisible={setIsOpen}
            modalTitle="Centred"
            titleTextAlign="center"
          >
            <ScrollView style={styles.list}>
              <Texts texts={rows} />
            </ScrollView>
            <Opener label="Above">
              {(isAboveOpen, setIsAboveOpen) => (
                <QlModal isUseModalV2 modalVisible={isAboveOpen} setVisible={setIsAboveOpen} modalTitle="Above">
                  <Input label="Name" placeholder="Name" />
                </QlModal>
              )}
            </Opener>
          </QlModal>
        )}
      </Opener>
      <Opener label="Sheet that only its button closes">
        {(isOpen, setIsOpen) => (
          <QlModal
            isUseModalV2
            modalVisible={isOpen}
            setVisible={setIsOpen}
            onBackButtonPress={() => undefined}
            isAllowSwipeDown={false}
            disabledOnPressBackDrop
            footer={<Button onPress={() => setIsOpen(false)}>I understand</Button>}
          >
            <Texts texts={['Read this first']} />
          </QlModal>
        )}
      </Opener>
      <Opener label="Taller than the window, with a footer">
        {(isOpen, setIsOpen) => (
          <QlModal
            isUseModalV2
            modalVisible={isOpen}
            setVisible={setIsOpen}
            modalTitle="Instructions"
            footer={<Button onPress={() => setIsOpen(false)}>I understand</Button>}
          >
            <Input label="Name" placeholder="First field" />
            <Texts texts={rows} />
            <Input label="Name" placeholder="Last field" />
          </QlModal>
        )}
      </Opener>
      <Opener label="Kept by its owner">
        {(isOpen, setIsOpen) => (
          <QlModal isUseModalV2 modalVisible={isOpen} setVisible={() => undefined} modalTitle="Not yet done">
            <Button onPress={() => setIsOpen(false)}>Done</Button>
          </QlModal>
        )}
      </Opener>
      <Opener label="Full screen">
        {(isOpen, setIsOpen) => (
          <QlFullSizeModal isUseModalV2 modalVisible={isOpen} setVisible={setIsOpen}>
            <Modal.ActionHeader
              title="Full screen"
              renderRightAction={<Icon phosphorIcon={XIcon} size="md" />}
              onPressRight={() => setIsOpen(false)}
            />
            <ScrollView>
              <Texts texts={rows} />
            </ScrollView>
          </QlFullSizeModal>
        )}
      </Opener>
    </Case>
  );
}

function FirstGeneration() {
  return (
    <Case name="First generation">
      <Opener label="Sheet, first generation">
        {(isOpen, setIsOpen) => (
          <QlModal
            modalVisible={isOpen}
            modalTitle="Confirm"
            onChangeModalVisible={() => setIsOpen(false)}
            onBackButtonPress={() => setIsOpen(false)}
          >
            <Texts texts={rows.slice(0, 5)} />
          </QlModal>
        )}
      </Opener>
      <Opener label="Taller than the window, first generation">
        {(isOpen, setIsOpen) => (
          <QlModal
            modalVisible={isOpen}
            modalTitle="Details"
            onChangeModalVisible={() => setIsOpen(false)}
            footer={<Button onPress={() => setIsOpen(false)}>Close</Button>}
          >
            <ScrollView>
              <Texts texts={rows} />
            </ScrollView>
          </QlModal>
        )}
      </Opener>
      <Opener label="Full screen, first generation">
        {(isOpen, setIsOpen) => (
          <QlFullSizeModal modalVisible={isOpen} onBackButtonPress={() => setIsOpen(false)}>
            <Button onPress={() => setIsOpen(false)}>Close</Button>
          </QlFullSizeModal>
        )}
      </Opener>
    </Case>
  );
}

export default function Sheets() {
  return (
    <>
      <SecondGeneration />
      <FirstGeneration />
    </>
  );
}

const styles = StyleSheet.create({
  text: { color: '#fff', paddingVertical: 8 },
  list: { height: 300 },
});
