/*
 * A tier starts as eLocked, the default; eUnlocked means reached but not claimed.
 */
namespace Brimwold;

public enum SpendingTierState { eLocked, eUnlocked, eReceived }
