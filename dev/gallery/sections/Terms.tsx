import { useState } from 'react';
import { Button } from '@/components/design-system-ui';
import { TermModal } from '@/components/terms/TermModal';
import { toast } from '@/core/toast/toast';
import { TermAndCondition } from '@/screens/first-screen/TermAndCondition';
import { Case } from '../Case';

const texts = { ...TermAndCondition, short: 'A text that **fits**.\n\n- [Open](https://orvantic.example)' };

export default function Terms() {
  const [shown, setShown] = useState<keyof typeof texts>();
  return (
    <Case name="To be read to the end">
      {(Object.keys(texts) as (keyof typeof texts)[]).map((name) => (
        <Button key={name} type="secondary" size="xs" onPress={() => setShown(name)}>
          {`Terms: ${name}`}
        </Button>
      ))}
      <TermModal
        modalVisible={shown !== undefined}
        setVisible={() => setShown(undefined)}
        onPressAcceptBtn={() => toast.show('Accepted')}
        title="Terms of Use"
        content={texts[shown ?? 'en']}
        checkboxLabel="I understand and agree to the Terms of Use"
      />
    </Case>
  );
}
