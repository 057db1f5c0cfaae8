import { registerRootComponent } from 'expo';
import { Root } from '@/core/shell/Root';

registerRootComponent(Root);
