import { type DrawerContentComponentProps, useDrawerStatus } from '@react-navigation/drawer';
import { Activity, Suspense, useEffect, useState } from 'react';
import { SettingsMenu } from '../screens';

/** In ms: the drawer has slid out by then. */
const CLOSING_TIME = 300;

/**
 * The settings menu. While the drawer is closed it is out of the reach of keyboards and screen readers, and is prepared
 * when the app is idle.
 */
export function DrawerMenu(props: DrawerContentComponentProps) {
  const isOpen = useDrawerStatus() === 'open';
  const [wasOpen, setWasOpen] = useState(isOpen);
  useEffect(() => {
    const timer = setTimeout(() => setWasOpen(isOpen), CLOSING_TIME);
    return () => clearTimeout(timer);
  }, [isOpen]);

  return (
    <Activity mode={isOpen || wasOpen ? 'visible' : 'hidden'}>
      <Suspense>
        <SettingsMenu {...props} />
      </Suspense>
    </Activity>
  );
}
