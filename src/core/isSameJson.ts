/** Whether two values are written alike as JSON. Members in another order count as a difference. */
export function isSameJson(one: unknown, other: unknown): boolean {
  return one === other || JSON.stringify(one) === JSON.stringify(other);
}
