using Jx;

namespace VIDA;

public sealed partial class BattleCore
{
    public uint Seed { get => mSeed; set => mSeed = value; }
    public uint DamageSeed { get => mSeedDamage; set => mSeedDamage = value; }
    public RandXorshift Rand => mRand;

    /// <summary>The next number of the generator that draws now.</summary>
    public uint GetRandom() => CurrentRand!.Get();

    public RandXorshift CloneRand() => mRand.Clone();

    /// <summary>The damage generator as the next skill will find it, whatever it drew since.</summary>
    public RandXorshift CloneRandDamage()
    {
        var copy = mRandDamage.Clone();
        copy.Seed(mSeedDamage);
        return copy;
    }

    public void SetRandSeed(int index, uint value) => mRand.SetSeed(index, value);
    public void SetRandDamageSeed(int index, uint value) => mRandDamage.SetSeed(index, value);

    /// <summary>Gives the turn its damage seed, which forecasts and the real skill then share.</summary>
    private void DrawDamageSeed()
    {
        mSeedDamage = mRand.Get();
        CurrentRand = mRand;
    }

    /// <summary>Lets the damage generator draw, from the turn's seed on, until <see cref="EndDamageRand"/>.</summary>
    private void BeginDamageRand()
    {
        mRandDamage.Seed(mSeedDamage);
        CurrentRand = mRandDamage;
    }

    private void EndDamageRand() => CurrentRand = mRand;
}
