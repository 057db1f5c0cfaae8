import { CenteredSpinner } from '@/components/empty-states/CenteredSpinner';

export const LoadingScreen = () => <CenteredSpinner />;
