import { useEffect, type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { useScreenFocus } from './layers/navigation';
import { nameWindow } from './nameWindow';
import { Text } from './Text';

interface Props extends ComponentProps<typeof Text> {
  children: string;
  isUnseen?: boolean; // only spoken
}

// A page's one heading of the first level. It names the browser's tab too.
export function PageTitle({ children, isUnseen, style, ...text }: Props) {
  const isInUse = useScreenFocus();
  useEffect(() => {
    if (isInUse) nameWindow(`${children} · Quillo`);
  }, [isInUse, children]);

  return (
    <Text role="heading" level={1} look="title" style={[style, isUnseen && styles.unseen]} {...text}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
