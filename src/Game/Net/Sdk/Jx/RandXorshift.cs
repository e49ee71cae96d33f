namespace Jx;

/// <summary>A seeded generator whose numbers are the same on every device: battles are replayed with it.</summary>
public sealed class RandXorshift
{
    private readonly uint[] mSeed = new uint[4];
    private readonly string mName;

    public RandXorshift(string name)
    {
        mName = name;
        Reset();
    }

    public void Reset()
    {
        (mSeed[0], mSeed[1]) = (123456789, 362436069);
        (mSeed[2], mSeed[3]) = (521288629, 88675123);
    }

    public void Seed(uint seed)
    {
        for (uint i = 0; i < mSeed.Length; i++) mSeed[i] = seed = 1812433253 * (seed ^ seed >> 30) + i;
    }

    public uint Get()
    {
        uint t = mSeed[0], w = mSeed[3];
        (mSeed[0], mSeed[1], mSeed[2]) = (mSeed[1], mSeed[2], w);
        t ^= t << 11;
        t ^= t >> 8;
        return mSeed[3] = t ^ w ^ w >> 19;
    }

    /// <summary>Restores one word of a kept state.</summary>
    public void SetSeed(int index, uint seed)
    {
        if ((uint)index < mSeed.Length) mSeed[index] = seed;
    }

    /// <summary>The state itself, not a copy.</summary>
    public uint[] GetSeed() => mSeed;

    public RandXorshift Clone()
    {
        var clone = new RandXorshift(mName);
        mSeed.CopyTo(clone.mSeed, 0);
        return clone;
    }
}
