import type { FrontEndConfig } from '../../../services/configuration';
import type { Form } from '../../../shell/form';
import type { Facts, Format } from './formats';
import type { ScheduleValues } from './scheduleValues';

// What every block of the form is drawn from.
export interface BlockProps extends Form<ScheduleValues> {
  format: Format;
  facts: Facts;
  tips: NonNullable<FrontEndConfig['tooltipMessageEvent']>;
}
