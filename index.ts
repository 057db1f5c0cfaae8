// First of all: an empty key-value store tells a fresh install, and any other module may write to it.
import '@/core/web-runner/host';
import { registerRootComponent } from 'expo';
import { Root } from '@/core/shell/Root';

registerRootComponent(Root);
