/*
 * Lists how a condition effect acts, in one byte; None is 0, so an unset field reads as None.
 */
namespace VIDA;

public enum ConditionEffectTypes : byte
{
    None,
    CureCondition,
    FailCondition,
    ForcedFailCondition,
    RandomFailCondition,
    DisableCondition,
}
