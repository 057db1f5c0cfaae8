import { useState } from 'react';
import { answerNewest } from '@/base/answerNewest';
import { checkContract, type ContractCheck } from './checkContract';

/** The check of a contract that the user wants to add. Until its newest answer is there, nothing is known. */
export function useContractCheck() {
  const [check, setCheck] = useState<ContractCheck | { status: 'notChecked' }>({ status: 'notChecked' });
  const [checkNewest] = useState(() => answerNewest(checkContract));

  const askContract = async (...question: Parameters<typeof checkContract>): Promise<ContractCheck> => {
    setCheck({ status: 'notChecked' });
    const result = await checkNewest(...question);
    setCheck(result);
    return result;
  };
  return { check, askContract };
}
