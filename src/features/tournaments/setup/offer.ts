// What the operator lets an organiser set up.
import { isListed, isOn, isSet } from '../../../rules/configuration';
import { formats } from '../../../rules/formats';
import type { Numeric } from '../../../services/clubs';
import type { FrontEndConfig } from '../../../services/configuration';
import type { TournamentFormat } from '../../../services/events';

export function offerOf(config: FrontEndConfig, mobileno?: Numeric) {
  const open = formats.filter(({ key }) => {
    const isOpen = isOn(config[`create_event_format_${key}_option_disabled`]);
    return key === 'NRT'
      ? isOpen && isListed(config.whitelistedNumbersNRT, mobileno)
      : isOpen || isSet(config[`create_event_format_${key}_enabled_to_whitelisted_users`]);
  });
  const isKnown = Object.keys(config).length > 0;
  const allowed: TournamentFormat[] = isKnown ? open.map(({ value }) => value) : ['knockout'];
  return {
    formats: open,
    allowed,
    firstFormat: allowed.find(format => format === 'knockout') ?? allowed[0] ?? 'knockout',
    mostCourts: config.max_court_count ?? 5,
    highestPrize: config.max_reward ?? 10_000_000,
    highestFee: config.max_entry_fee ?? 50_000,
    mostEntries: config.max_registration ?? 200,
    noLocation:
      config.locationErrorMessage ||
      'This feature is not available. You can manually type the location in the field.',
  };
}

export type Offer = ReturnType<typeof offerOf>;
