/*
 * A pair of whole numbers compared by value; every form of equality ends in the == operator.
 */
namespace VIDA;

/// <summary>A cell of a grid, or a step on it.</summary>
[Serializable]
public partial struct IntVector2(int a, int b) : IEquatable<IntVector2>
{
    public int x = a;
    public int y = b;

    public static bool operator ==(IntVector2 a, IntVector2 b) => a.x == b.x && a.y == b.y;
    public static bool operator !=(IntVector2 a, IntVector2 b) => !(a == b);

    public readonly bool Equals(IntVector2 other) => this == other;
    public override readonly bool Equals(object? obj) => obj is IntVector2 other && this == other;
    /// <summary>
    /// Uses the same two fields as ==, so equal cells share a hash. HashCode is seeded anew in each
    /// process, so don't store the result.
    /// </summary>
    public override readonly int GetHashCode() => HashCode.Combine(x, y);
    public override readonly string ToString() => $"[IntVector2] {x}, {y}";
}
