namespace VIDA;

/// <summary>The season as the server last told it: the player's rank and points, and two rewards for each rank.</summary>
public partial class SeasonPassData
{
    private int unclaimedMilestones;
    private int unclaimedRankRewards;

    public int PlayerRank { get; private set; }

    /// <summary>The player has the pass, which opens the second reward of each rank.</summary>
    public bool IsVIP { get; private set; }

    /// <summary>It would pay before the season ends, and the player can afford it.</summary>
    public bool IsPassInReach { get; private set; }
    public int CurrentSeasonPts { get; private set; }
    public int NextRankPts { get; private set; }
    public int NextRankReq { get; private set; }
    public bool HasUnclaimedMilestones => unclaimedMilestones > 0;
    public string SeasonID { get; private set; } = "";
    public string SeasonName { get; private set; } = "";
    public DateTime EndTime { get; private set; }
    public List<SeasonPassRank> RankRewards { get; private set; } = [];

    /// <summary>The rewards that can be claimed, by their rows and tracks.</summary>
    internal IEnumerable<(int Row, bool IsVIP)> DueRewards =>
        RankRewards.Index().SelectMany(static rank => new[] { false, true }.Where(vip => rank.Item.RewardOf(vip).IsDue).Select(vip => (rank.Index, vip)));

    /// <summary>Points were earned since this was fetched.</summary>
    public bool IsDirty { get; private set; }
    public bool IsMilestoneLoaded { get; private set; }

    /// <summary>The reward that the player has tapped on the board.</summary>
    internal static SeasonPassReward? SelectedReward =>
        GameManager.Instance.Player.SeasonPassData?.RankRewards.ElementAtOrDefault(GlobalVars.SelectedRankItem)?.RewardOf(GlobalVars.SelectedRankVIP);

    /// <summary>Also makes this the player's season.</summary>
    public bool Deserialize(Json_SeasonPassResponse json)
    {
        var pairs = (json.normal_rewards ?? []).Zip(json.vip_rewards ?? []).ToList();
        RankRewards = pairs.ConvertAll(static pair =>
        {
            var rank = new SeasonPassRank { rankLevel = pair.First.rank };
            rank.normalReward.Deserialize(pair.First, false);
            rank.vipReward.Deserialize(pair.Second, true);
            return rank;
        });
        unclaimedRankRewards = pairs.SelectMany(static pair => new[] { pair.First, pair.Second }).Count(static entry => entry is { claimed: 0, claimable: not 0 });
        (unclaimedMilestones, PlayerRank, CurrentSeasonPts) = (json.unclaimed_milestones, json.player_rank, json.player_season_points);
        (NextRankPts, NextRankReq, IsVIP) = (json.needed_season_points_for_next_rank, json.points_gap, json.is_premium == 1);
        IsPassInReach = json.pass_in_reach == 1;
        var (season, names) = (json.season_pass, json.season_pass.names);
        SeasonID = season.season_id;
        SeasonName = GameUtility.Config_Language switch { "french" => names.name_fr, "german" => names.name_de, "spanish" => names.name_es, _ => null } ?? names.name;
        EndTime = MasterDate.Parse(season.end_date, DateTime.MaxValue);
        IsDirty = IsMilestoneLoaded = false;
        GameManager.Instance.Player.SetSeasonPassData(this);
        return true;
    }

    public void Deserialize(ReqSeasonPassPurchased.Response json) => IsVIP = json.is_premium == 1;

    public void SetDataDirty() => IsDirty = true;

    public void SetMilestoneloaded() => IsMilestoneLoaded = true;

    public void ClaimMilestone() => unclaimedMilestones--;

    public void ClaimRankReward()
    {
        unclaimedRankRewards--;
        GameManager.Instance.Player.SeasonPassInfo?.showBadge = unclaimedMilestones + unclaimedRankRewards > 0;
    }

    /// <summary>Seasons have a name of their own for gems.</summary>
    public static ItemData CreateItemData(string iname, int num)
    {
        var item = new ItemData();
        item.Setup(0, iname == "IT_COIN" ? "$COIN" : iname, num);
        return item;
    }

    public static ItemData CreateGemData(int num) => CreateItemData("$COIN", num);
}

public class SeasonPassRank
{
    public int rankLevel;
    public SeasonPassReward normalReward = new(), vipReward = new();

    public SeasonPassReward RewardOf(bool vip) => vip ? vipReward : normalReward;
}
