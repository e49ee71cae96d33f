/*
 * Tells a standard case from two kill counts; Standard is 0, the default of an unset field.
 */
namespace VIDA;

public enum EAppType
{
    Standard,
    AllKillCount,
    SelfKillCount,
}
