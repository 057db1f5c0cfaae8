import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { Button } from '@/components/design-system-ui';
import { updateYieldPoolInfo } from '@/core/store/slices/earning';
import { useAppSelector } from '@/core/store/store';
import { EarningPoolSelector } from '@/earning/targets/pools/EarningPoolSelector';
import { getRecommendedPools } from '@/earning/targets/pools/sortPools';
import { EarningValidatorSelector } from '@/earning/targets/validators/EarningValidatorSelector';
import { Case } from '../Case';
import { poolWay, validatorWay } from '../sampleTargets';
import { alice } from '../SampleWallet';

const ignore = () => undefined;
const common = { chain: 'kusama', from: alice.address, setForceFetchValidator: ignore };

function PoolRecords() {
  const dispatch = useDispatch();
  const pools = useAppSelector(({ earning }) => earning.poolInfoMap);
  return (
    <Button
      type="secondary"
      size="xs"
      onPress={() => dispatch(updateYieldPoolInfo(structuredClone(Object.values(pools))))}
    >
      New pool records
    </Button>
  );
}

export default function Targets() {
  const [pool, setPool] = useState(String(getRecommendedPools(common.chain)[0]));
  const [validators, setValidators] = useState('');
  return (
    <>
      <Case name="600 nomination pools, 600 validators">
        <EarningPoolSelector {...common} slug={poolWay} poolLoading={false} targetPool={pool} onSelectItem={setPool} />
        <EarningValidatorSelector
          {...common}
          slug={validatorWay}
          validatorLoading={false}
          selectedValidator={validators}
          onSelectItem={setValidators}
        />
        <PoolRecords />
      </Case>
      <Case name="Being fetched; nothing came">
        <EarningPoolSelector {...common} slug="" poolLoading targetPool="" onSelectItem={ignore} />
        <EarningValidatorSelector
          {...common}
          chain="moonbeam"
          slug=""
          validatorLoading={false}
          selectedValidator=""
          onSelectItem={ignore}
        />
      </Case>
    </>
  );
}
