/*
 * Finds a coefficient by card rarity and awakening count in records filled from JSON. Both getters
 * take the first record of the rarity and hand its array to one bounds-checked reader, so a
 * missing list, record, array or entry ends in COEF_DEFAULT.
 */
namespace VIDA;

/// <summary>How much the leader skill of a card of one rarity counts, by how often the card awakened.</summary>
public partial class ConceptCardLsBuffCoefParam
{
    public const int COEF_DEFAULT = 10000; // 100 percent

    internal int mRare;
    private int[]? mCoefs;
    private int[]? mFriendCoefs;

    public int Rare => mRare;
    public int[]? Coefs => mCoefs;
    public int[]? FriendCoefs => mFriendCoefs;

    public void Deserialize(JSON_ConceptCardLsBuffCoefParam? json)
    {
        if (json == null) return;
        mRare = json.rare;
        mCoefs = json.coefs is { Length: > 0 } ? [.. json.coefs] : null;
        mFriendCoefs = json.friend_coefs is { Length: > 0 } ? [.. json.friend_coefs] : null;
    }

    public static void Deserialize(ref List<ConceptCardLsBuffCoefParam>? ref_params, JSON_ConceptCardLsBuffCoefParam[]? json)
    {
        if (json is not { Length: > 0 }) return;
        RecordTable.Refill(ref ref_params, json, (param, source) =>
        {
            param.Deserialize(source);
            return true;
        });
    }

    public static int GetCoef(List<ConceptCardLsBuffCoefParam>? list, int rare, int bt_limit) =>
        At(list?.Find(p => p.mRare == rare)?.mCoefs, bt_limit);

    public static int GetFriendCoef(List<ConceptCardLsBuffCoefParam>? list, int rare, int bt_limit) =>
        At(list?.Find(p => p.mRare == rare)?.mFriendCoefs, bt_limit);

    /// <summary>
    /// Casting to uint folds both bounds into one test: -1 turns into a huge number and fails like
    /// a count past the end. With three entries, counts 0 to 2 are read and 3 gives 10000, not the
    /// last entry.
    /// </summary>
    private static int At(int[]? coefs, int count) =>
        coefs != null && (uint)count < (uint)coefs.Length ? coefs[count] : COEF_DEFAULT;
}
