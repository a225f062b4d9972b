/*
 * Draws a small pill that tells whether the ranks of a table are settled.
 */
import { Icon } from '../../../ui/Icon';
import { rare } from '../../../ui/icons/rare';
import { Pill } from '../../../ui/Pill';
import { Text } from '../../../ui/Text';
import { Colors } from '../../../ui/theme';

const final = { words: 'Finalized', icon: 'check-circle', color: Colors.beginner } as const;
const underWay = { words: 'In Progress', icon: rare['hourglass-medium'], color: Colors.amateur };

// May the ranks still change?
export function ProgressMark({ isFinal }: { isFinal: boolean }) {
  // The pill's fill is this same colour with 30 appended as its hex opacity, so both colours have
  // to be six-digit hex strings.
  const { words, icon, color } = isFinal ? final : underWay;
  return (
    <Pill fill={`${color}30`}>
      <Icon name={icon} size={14} color={color} />
      <Text look="note" tone={color}>
        {words}
      </Text>
    </Pill>
  );
}
