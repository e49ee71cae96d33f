/*
 * Holds the pool numbers of a list of texts and resolves them through the shared ShareString on
 * each read. Setup must come before Set, which does nothing while the length is 0.
 */
using Jx;

namespace VIDA;

/// <summary>A list of shared texts.</summary>
public class ShareStringList(ShareString.Type type)
{
    private short[]? mIndexs;
    private ShareString.Type mType = type;

    private static ShareString Pool => Singleton<ShareVariable>.Instance.str;

    public int Length => mIndexs?.Length ?? 0;

    public void Setup(int length)
    {
        mIndexs = new short[length];
        // Zero would be a real place in the pool, so unset entries need -1.
        Array.Fill(mIndexs, (short)-1);
    }

    public void Clear() => (mIndexs, mType) = (null, 0);

    public bool IsNotNull() => mIndexs is not null;

    public void Set(int index, string? value)
    {
        if (index < Length) mIndexs![index] = Pool.Set(mType, value);
    }

    /// <summary>
    /// Past the end gives null; an unset entry gives "".
    /// </summary>
    public string? Get(int index) => index < Length ? Pool.Get(mType, mIndexs![index]) : null;

    public string[]? GetList() => mIndexs is null ? null : Array.ConvertAll(mIndexs, i => Pool.Get(mType, i));
}
