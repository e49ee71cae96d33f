namespace VIDA;

public enum ManipulateTypes : byte
{
    None,
    Reflection,
    Absorption,
    RefAbs,
    Break,
    PierceBreak,
    MAX,
}
