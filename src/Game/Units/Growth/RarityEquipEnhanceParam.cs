namespace VIDA;

/// <summary>How equipment of a rarity is enhanced, rank by rank.</summary>
public partial class RarityEquipEnhanceParam
{
    public int rankcap;
    public int cost_scale;
    public RankParam[]? ranks;

    public partial class RankParam
    {
        public int need_point;
        public ReturnItem[] return_item = [];
    }

    public RankParam? GetRankParam(int rank) => rank > 0 && rank <= (ranks?.Length ?? 0) ? ranks![rank - 1] : null;
}

/// <summary>What comes back when enhanced equipment is used up.</summary>
public partial class ReturnItem
{
    public string iname;
    public int num;
}
