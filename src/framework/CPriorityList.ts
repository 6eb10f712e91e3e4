/*
 * Keeps values in order in a linked list, with a comparer given from outside to decide where a new
 * value goes. The plain list takes duplicates; the unique one also keeps a map from tag to value
 * and turns away a value whose tag is already there. Removals in the unique list have to update
 * list and map together, or the tag would stay taken. Removing through an iterator gives back an
 * iterator at the item that comes next in its direction.
 */
import { CIterator, CList, CReverseIterator, END_ITEM } from './CList'

/** Whether a held value goes ahead of a new one. */
export type Comparer<T> = (held: T, value: T) => boolean

/** Highest priority first. */
export class CPriorityList<T = unknown> {
  protected readonly mList = new CList<T>()

  constructor(private readonly mComparer?: Comparer<T>) {}

  push(value: T): void {
    const compare = this.mComparer
    if (!compare) return
    // from the end: values mostly come in order
    const it = this.mList.reverse_iterator()
    while (it.next()) {
      const held = it.value()
      if (held == null || !compare(held, value)) continue
      // With the rule `held >= value`, 5 pushed into 9, 5, 3 passes 3 and lands behind the held 5,
      // so equal values keep the order in which they came. The forward iterator is needed because
      // it inserts after its item, a reverse one before.
      this.mList.insert_by_iterator(new CIterator(it.listItem()), value)
      return
    }
    // No held value goes ahead of this one, or the list is empty.
    this.mList.push_front(value)
  }
  remove(value: T): void {
    this.mList.remove(value)
  }
  front(): T | undefined {
    return this.mList.front()
  }
  back(): T | undefined {
    return this.mList.back()
  }
  size(): number {
    return this.mList.size()
  }
  empty(): boolean {
    return this.mList.empty()
  }
  clear(): void {
    this.mList.clear()
  }
  pop_front(): T | undefined {
    return this.mList.pop_front()
  }
  pop_back(): T | undefined {
    return this.mList.pop_back()
  }
  iterator(): CIterator<T> {
    return this.mList.iterator()
  }
  reverse_iterator(): CReverseIterator<T> {
    return this.mList.reverse_iterator()
  }
  remove_by_iterator(it: CIterator<T>): CIterator<T> {
    return this.mList.remove_by_iterator(it)
  }
  remove_by_reverse_iterator(it: CReverseIterator<T>): CReverseIterator<T> {
    return this.mList.remove_by_reverse_iterator(it)
  }
  has(value: T): boolean {
    return this.mList.has(value)
  }
}

/** A priority list that holds one value for each tag: the first that came. */
export class CUniquePriorityList<T = unknown, Tag = unknown> extends CPriorityList<T> {
  private readonly mUniqueMap = new Map<Tag, T>()

  constructor(
    comparer: Comparer<T> | undefined,
    private readonly mGetUniqueCall: (value: T) => Tag,
  ) {
    super(comparer)
  }

  override push(value: T): void {
    if (this.has(value)) return
    this.mUniqueMap.set(this.mGetUniqueCall(value), value)
    super.push(value)
  }
  override remove(value: T): void {
    if (!this.has(value)) return
    super.remove(value)
    this.forget(value)
  }
  removeByUnique(tag: Tag): void {
    if (!this.hasUnique(tag)) return
    // The list searches by identity, so it needs the very value kept under the tag.
    super.remove(this.findUnique(tag) as T)
    this.mUniqueMap.delete(tag)
  }
  override remove_by_iterator(it: CIterator<T>): CIterator<T> {
    const value = it.value()
    // A place past the end, or one whose tag is no longer held, gives an iterator at the end and
    // changes nothing.
    if (value == null || !this.has(value)) return new CIterator(END_ITEM) as CIterator<T>
    this.forget(value)
    return super.remove_by_iterator(it)
  }
  override remove_by_reverse_iterator(it: CReverseIterator<T>): CReverseIterator<T> {
    const value = it.value()
    if (value == null || !this.has(value)) return new CReverseIterator(END_ITEM) as CReverseIterator<T>
    this.forget(value)
    return super.remove_by_reverse_iterator(it)
  }
  /** Looks at the tag, not at the value itself. */
  override has(value: T): boolean {
    return this.hasUnique(this.mGetUniqueCall(value))
  }
  hasUnique(tag: Tag): boolean {
    return this.mUniqueMap.has(tag)
  }
  findUnique(tag: Tag): T | undefined {
    return this.mUniqueMap.get(tag)
  }
  override clear(): void {
    super.clear()
    this.mUniqueMap.clear()
  }
  override pop_front(): T | undefined {
    return this.forget(super.pop_front())
  }
  override pop_back(): T | undefined {
    return this.forget(super.pop_back())
  }

  private forget(value: T | undefined): T | undefined {
    // The tag is worked out anew here, so it must not change while the value is held.
    if (value != null) this.mUniqueMap.delete(this.mGetUniqueCall(value))
    return value
  }
}
