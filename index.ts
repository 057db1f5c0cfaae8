import { registerRootComponent } from 'expo';
// Imported without a name, so that it runs at once: other modules run only when something of them is first used.
import '@/platform/splash';
import { Root } from '@/shell/Root';

registerRootComponent(Root);
