import { useState } from 'react';
import { YieldPoolType } from '@/base/enums/earning';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { InstructionBox } from '@/components/instructions/InstructionBox';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { getStoredInstructions } from '@/earning/content/useGetEarningStaticData';
import { getUnstakingTime } from './getUnstakingTime';

interface UnstakeNoticeProps {
  pool: YieldPoolInfo | undefined;
  /** The user has chosen not to wait. */
  isFast: boolean;
}

/** When the money comes back, and what the user has to do for it. */
export function UnstakeNotice({ pool, isFast }: UnstakeNoticeProps) {
  const [instructionSet] = useState(() => getStoredInstructions('unstakeStaticData')[0]);
  if (isFast) {
    return (
      <AlertBox
        title="Fast unstake"
        description="With fast unstake, you will receive your funds immediately with a higher fee"
      />
    );
  }
  if (pool?.type === YieldPoolType.LENDING) {
    return <AlertBox title="Withdraw" description="You can withdraw your supplied funds immediately" />;
  }
  const time = getUnstakingTime(pool?.statistic?.unstakingPeriod);
  return instructionSet?.instructions.map((card) => (
    <InstructionBox
      key={card.title}
      {...card}
      // The service may send more than texts.
      description={
        typeof card.description === 'string' ? card.description.replace('{unBondedTime}', time) : card.description
      }
    />
  ));
}
