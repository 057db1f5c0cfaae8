import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import type { CameraPermission, QrCameraProps } from './types';

const READING_PAUSE = 100; // ms

const CAMERA = { video: { facingMode: 'environment' } };

export async function getCameraPermission(): Promise<CameraPermission> {
  const { state } = await navigator.permissions.query({ name: 'camera' });
  return state === 'prompt' ? 'undetermined' : state === 'denied' ? 'blocked' : state;
}

export async function askForCamera(): Promise<CameraPermission> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(CAMERA);
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch {
    return getCameraPermission();
  }
}

/** Takes the pictures of a video. One canvas serves them all: a new one for each would cost as much as the reading. */
function createPictureTaker(): (video: HTMLVideoElement) => ImageData | null {
  const canvas = new OffscreenCanvas(1, 1);
  const context = canvas.getContext('2d', { willReadFrequently: true });
  return (video) => {
    const { videoWidth: width, videoHeight: height } = video;
    if (!context || !width) return null;
    // Any change of the size, even to the same one, makes a new canvas.
    if (canvas.width !== width || canvas.height !== height) Object.assign(canvas, { width, height });
    context.drawImage(video, 0, 0);
    return context.getImageData(0, 0, width, height);
  };
}

export function QrCamera({ onCode, isActive = true, style }: QrCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [takePicture] = useState(createPictureTaker);
  const read = useEffectEvent(async () => {
    const { readQrCodes } = await import('./readQrCodes');
    const picture = video.current && takePicture(video.current);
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
