namespace VIDA;

public static class CheckCast
{
    /// <summary>Keeps the low 16 bits.</summary>
    public static short to_short(int num) => unchecked((short)num);
}
