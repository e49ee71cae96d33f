namespace Jx;

/// <summary>
/// The seeded random source of battles (xorshift128). The same four words give the same numbers on every device, so players
/// can follow one battle together and go on with a saved one.
/// </summary>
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
        mSeed[0] = 123456789;
        mSeed[1] = 362436069;
        mSeed[2] = 521288629;
        mSeed[3] = 88675123;
    }

    public void Seed(uint seed)
    {
        for (uint i = 0; i < mSeed.Length; i++) mSeed[i] = seed = 1812433253 * (seed ^ seed >> 30) + i;
    }

    public uint Get()
    {
        var t = mSeed[0];
        (mSeed[0], mSeed[1], mSeed[2]) = (mSeed[1], mSeed[2], mSeed[3]);
        t ^= t << 11;
        t ^= t >> 8;
        return mSeed[3] = t ^ mSeed[3] ^ mSeed[3] >> 19;
    }

    /// <summary>Restores one word of a saved state.</summary>
    public void SetSeed(int index, uint seed)
    {
        if ((uint)index < (uint)mSeed.Length) mSeed[index] = seed;
    }

    /// <summary>The state itself: changing it changes the numbers.</summary>
    public uint[] GetSeed() => mSeed;

    public RandXorshift Clone()
    {
        var copy = new RandXorshift(mName);
        mSeed.CopyTo(copy.mSeed, 0);
        return copy;
    }
}
