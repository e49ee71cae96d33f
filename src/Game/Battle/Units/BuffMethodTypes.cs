/*
 * Tells SetBuffValues how to merge an amount; GetBuffMethodType chooses.
 */
namespace VIDA;

public enum BuffMethodTypes : byte
{
    Add,
    Highest,
    Lowest,
}
