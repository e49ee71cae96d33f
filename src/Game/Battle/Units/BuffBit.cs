namespace VIDA;

/// <summary>A set of kinds of parameters: what an action raised, or what it lowered.</summary>
public partial class BuffBit
{
    public static readonly int MaxBitArray = SkillParam.MAX_PARAMTYPES / 32 + 1;

    public readonly int[] bits = new int[MaxBitArray];

    public void SetBit(ParamTypes type) => bits[(int)type / 32] |= 1 << (int)type % 32;

    public void ResetBit(ParamTypes type) => bits[(int)type / 32] &= ~(1 << (int)type % 32);

    public bool CheckBit(ParamTypes type) => (bits[(int)type / 32] >> (int)type % 32 & 1) != 0;

    public void CopyTo(BuffBit dsc) => bits.CopyTo(dsc.bits, 0);

    public void Clear() => Array.Clear(bits);

    public bool CheckEffect() => bits.AsSpan().ContainsAnyExcept(0);
}
