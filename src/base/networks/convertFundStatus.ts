import { CrowdloanParaState } from '@/base/enums/earning';

const states = new Map<string, CrowdloanParaState>([
  ['Won', CrowdloanParaState.COMPLETED],
  ['Retiring', CrowdloanParaState.COMPLETED],
  ['Started', CrowdloanParaState.ONGOING],
  ['Dissolved', CrowdloanParaState.FAILED],
]);

export const convertFundStatus = (status: string): CrowdloanParaState | undefined => states.get(status);
