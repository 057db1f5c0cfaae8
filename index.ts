import { registerRootComponent } from 'expo';
// At once: a module that is imported for its functions runs only when the first of them is called.
import '@/platform/splash';
import { Root } from '@/shell/Root';

registerRootComponent(Root);
