/*
 * Cast from row numbers by AbilityParam and CustomTargetParam; 0 is Unknown.
 */
namespace VIDA;

public enum ESex
{
    Unknown,
    Male,
    Female,
}
