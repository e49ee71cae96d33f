namespace VIDA;

/// <summary>A task of the season. The server judges it; the client shows it like a mission.</summary>
public class SeasonPassMilestone
{
    public string iname;
    public string name;
    public int gold;
    public int coin;
    public int exp;
    public int stamina;
    public string seasonID;
    public int seasonpts;
    public int prog;
    public TrophyParam.RewardItem[] items = [];
    public TrophyParam.RewardItem[] artifacts = [];
    public TrophyParam.RewardItem[] conceptcards = [];

    private string expr;
    private string[] requiredMilestones = [];
    private TrophyObjective objective = new();
    private bool isClaimable;
    private bool isClaimed;
    private bool needsPass;

    public bool IsComplete => isClaimable && !isClaimed;
    public bool IsClaimed => isClaimed;
    public bool IsPremium => needsPass;

    /// <summary>A kind of task that this client doesn't know is shown with its own text and no shortcut.</summary>
    public void Deserialize(Json_SeasonPassMilestone? json)
    {
        if (json == null) return;
        requiredMilestones = [.. json.flg_quests ?? []];
        objective = new TrophyObjective { type = Enum.TryParse(json.type, out TrophyConditionTypes type) ? type : default, ival = json.ival, sval = json.sval?.ToList() };
        iname = json.iname;
        name = LocalizedText.Get("seasonpass." + json.iname);
        expr = json.expr;
        seasonID = json.season_id;
        gold = json.reward_gold;
        coin = json.reward_coin;
        exp = json.reward_exp;
        stamina = json.reward_stamina;
        seasonpts = json.season_points;
        prog = json.pts;
        (isClaimable, isClaimed, needsPass) = (json.claimable == 1, json.claimed == 1, json.season_pass_req == 1);
        items = Array.ConvertAll(json.reward_items ?? [], static item => new TrophyParam.RewardItem(item, 0));
        artifacts = new TrophyParam.RewardItem[json.reward_artifacts?.Length ?? 0];
        conceptcards = new TrophyParam.RewardItem[json.reward_concept_cards?.Length ?? 0];
    }

    public void Claim() => isClaimed |= isClaimable;

    public bool IsLocked() => Array.Exists(requiredMilestones, static required => GameManager.Instance.GetSPMilestone(required) is { IsComplete: false });

    public TrophyParam ToTrophyParam()
    {
        var trophy = objective.Param = new TrophyParam
        {
            iname = iname, Name = name, Expr = expr, Objectives = [objective], CategoryParam = new TrophyCategoryParam(),
            Gold = gold, Coin = coin, Exp = exp, Stamina = stamina, Items = items, Artifacts = artifacts, ConceptCards = conceptcards,
        };
        trophy.CategoryParam.end_at.Set("", DateTime.MaxValue);
        return trophy;
    }
}

public partial class RewardData
{
    public RewardData(SeasonPassMilestone milestone)
    {
        Exp = milestone.exp;
        Coin = milestone.coin;
        Gold = milestone.gold;
        Stamina = milestone.stamina;
        SeasonPts = milestone.seasonpts;
    }
}

public class Json_SeasonPassMilestone
{
    public string begin_at;
    public int day_reset;
    public string end_at;
    public string expr;
    public string[] flg_quests;
    public string iname;
    public int ival;
    public string name;
    public string[] reward_artifacts;
    public int reward_coin;
    public string[] reward_concept_cards;
    public int reward_exp;
    public int reward_gold;
    public string[] reward_items;
    public int reward_stamina;
    public string season_id;
    public int season_pass_req;
    public int season_points;
    public string[] sval;
    public string type;
    public int claimable;
    public int claimed;
    public int pts;
}
