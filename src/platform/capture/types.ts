/*
 * A ref rather than the view itself, so `current` can be null when a capture starts.
 */
import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

export type CaptureTarget = RefObject<HostInstance | null>;
