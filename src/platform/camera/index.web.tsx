import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { CameraPermission, QrCameraProps } from './types';

const READING_PAUSE = 100; // ms

const CAMERA = { video: { facingMode: 'environment' } };

export async function getCameraPermission(): Promise<CameraPermission> {
  const { state } = await navigator.permissions.query({ name: 'camera' });
  return state === 'prompt' ? 'undetermined' : state === 'denied' ? 'blocked' : state;
}

export async function requestCameraPermission(): Promise<CameraPermission> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(CAMERA);
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch {
    return getCameraPermission();
  }
}

function pictureOf(video: HTMLVideoElement): ImageData | null {
  const { videoWidth: width, videoHeight: height } = video;
  const context = new OffscreenCanvas(width || 1, height || 1).getContext('2d');
  if (!context || !width) return null;
  context.drawImage(video, 0, 0);
  return context.getImageData(0, 0, width, height);
}

export function QrCamera({ onCode, isActive = true, style }: QrCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const read = useEffectEvent(async () => {
    const { readQrCodes } = await import('./readQrCodes');
    const picture = video.current && pictureOf(video.current);
    const codes = picture ? await readQrCodes(picture) : [];
    // The camera may have been closed meanwhile.
    if (video.current) for (const { text, codewords } of codes) onCode(text, codewords);
  });

  useEffect(() => {
    if (!isActive) return undefined;
    const screen = video.current;
    const use = new AbortController();
    const watch = async () => {
      const stream = await navigator.mediaDevices.getUserMedia(CAMERA);
      use.signal.addEventListener('abort', () => stream.getTracks().forEach((track) => track.stop()));
      if (screen) screen.srcObject = stream;
      while (!use.signal.aborted) {
        await read();
        await new Promise((resolve) => setTimeout(resolve, READING_PAUSE));
      }
    };
    // Without a camera the picture stays black.
    watch().catch(() => undefined);
    return () => use.abort();
  }, [isActive]);

  return (
    <View style={style}>
      <video ref={video} autoPlay playsInline muted style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
    </View>
  );
}
