/*
 * Checks which options stay chosen after a press, by a table of single presses and by a walk
 * through the choices that presses can reach.
 */
import { isOffered, withOption, type Option } from './options';

// [chosen, pressed on] -> what is chosen then
it.each<[Option[], Option, Option[]]>([
  [[], 'coupon', ['coupon']],
  [['coupon'], 'coins', ['coupon', 'coins']],
  [['coins'], 'atClub', ['coins', 'atClub']],
  [['coupon', 'coins'], 'atClub', ['coins', 'atClub']],
  [['coupon', 'coins'], 'pass', ['pass']],
  [['coins', 'atClub'], 'membership', ['membership']],
  [['pass'], 'membership', ['membership']],
  [['split', 'coins'], 'atClub', ['coins', 'atClub']],
  [['split'], 'pass', ['pass']],
  // an answer that comes late turns nothing on behind a hidden switch
  [['pass'], 'coupon', ['pass']],
  [['atClub'], 'coupon', ['atClub']],
  [['membership'], 'coins', ['membership']],
])('%j and then %s: %j', (chosen, option, then) => expect(withOption(option, true, chosen)).toEqual(then));

it('leaves nothing chosen that is not offered', () => {
  const all: Option[] = ['coupon', 'pass', 'membership', 'coins', 'atClub', 'split'];
  const seen = new Set<string>();
  const walk = (chosen: Option[]) => {
    // Sorting makes one name of the same options in another order. Six options have at most 64
    // such sets, so the walk ends.
    const name = [...chosen].sort().join();
    if (seen.has(name)) return;
    seen.add(name);
    // The name and the option are compared along, so a failure shows which choice broke the rule.
    chosen.forEach(option => expect([name, option, isOffered(option, chosen)]).toEqual([name, option, true]));
    all.forEach(option => walk(withOption(option, !chosen.includes(option), chosen)));
  };
  walk([]);
  expect(seen.size).toBeGreaterThan(10);
});
