namespace VIDA;

/// <summary>How a hit was avoided.</summary>
public enum AvoidType : byte
{
    AvoidAll = 0,
    PerfectAvoid = 1,
    Avoid = 2,
    None = 3,
}
