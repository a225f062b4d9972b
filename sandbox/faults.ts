/*
 * Holds a queue of faults that requests can run into: a fault is checked by the schema, added, and
 * then taken by calls whose method and path prefix match, the oldest match first.
 */
import { z } from 'zod';

export const faultRequest = z.object({
  method: z.string().toUpperCase().optional(),
  path: z.string().default(''),
  status: z.number().int().min(200).max(599).optional(),
  body: z.unknown().optional(),
  delayMs: z.number().min(0).default(0),
  loseAnswer: z.boolean().default(false),
  times: z.number().int().min(1).default(1),
});

type Fault = z.infer<typeof faultRequest>;

let faults: Fault[] = [];

export function addFault(fault: Fault) {
  // A fault without a status, delay or lost answer becomes a 500, even if it has a body.
  const isNamed = fault.status || fault.delayMs || fault.loseAnswer;
  faults.push({ ...fault, path: fault.path.replace(/^\//, ''), status: isNamed ? fault.status : 500 });
}

export function endFaults() {
  faults = [];
}

export function takeFault(method: string, path: string) {
  const fault = faults.find(
    ({ method: wanted = method, path: start }) => wanted === method && path.startsWith(start),
  );
  // With `times` at 2, the second match removes the fault.
  if (fault && --fault.times === 0) faults.splice(faults.indexOf(fault), 1);
  return fault;
}
