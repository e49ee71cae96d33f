namespace VIDA;

/// <summary>A mission: something to reach, and what it pays.</summary>
public partial class TrophyParam
{
    public bool[] DaysRepeat = [true, true, true, true, true, true, true];
    public string localizedNameID;
    public int category_hash_code;
    public bool is_none_category_hash = true;
    public string iname;
    public string Name;
    public string Expr; // key of a text that replaces the usual wording
    public string Category;
    public TrophyCategoryParam? CategoryParam;
    public ChallengeCategoryParam? ChallengeCategoryParam;
    public TrophyDispType DispType;
    public string[] RequiredTrophies = [];
    public TrophyObjective[] Objectives = [];
    public int Gold;
    public int Coin;
    public int Exp;
    public int Stamina;
    public RewardItem[] Items = [];
    public RewardItem[] Artifacts = [];
    public int Challenge;
    public string ParentTrophy;
    public int help;
    public RewardItem[] ConceptCards = [];
    public bool newapi;
    public bool mHidden;
    public bool mDisableNotify;
    public TrophyRewardPriority RewardPriority;
    public int StarNum;
    public bool IsEnded;

    public record struct RewardItem(string iname, int Num);

    public bool IsChallengeMission => Challenge == 1;
    public bool IsChallengeMissionRoot => IsChallengeMission && string.IsNullOrEmpty(ParentTrophy);
    public bool IsDaily => CategoryParam is { IsDaily: true };
    public bool IsBeginner => CategoryParam is { IsBeginner: true };
    public bool IsHidden => mHidden;
    public bool DisableNotify => mDisableNotify;

    /// <summary>The server judges these kinds.</summary>
    public bool IsNewTrophyType => Objectives is
        [{ type: >= TrophyConditionTypes.summon_currencies_consumed and <= TrophyConditionTypes.winarena_specific_type_unit_trophy }, ..];

    public bool Deserialize(string language, JSON_TrophyParam? json)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_TrophyParam? json)
    {
        if (json == null) return false;
        RequiredTrophies = [.. json.flg_quests ?? []];
        SetTrophyObjectives(ref Objectives, json, 1);
        iname = json.iname;
        Name = json.name;
        Expr = json.expr;
        Gold = json.reward_gold;
        Coin = json.reward_coin;
        Exp = json.reward_exp;
        Stamina = json.reward_stamina;
        ParentTrophy = json.parent_iname;
        help = json.help;
        Category = json.category;
        if (!string.IsNullOrEmpty(json.category)) (category_hash_code, is_none_category_hash) = (json.category.GetHashCode(), false);
        DispType = (TrophyDispType)json.disp;
        Items = InitializeItems(json);
        Artifacts = InitializeArtifacts(json);
        ConceptCards = InitializeConceptCards(json);
        newapi = json.newapi == 1;
        mHidden = json.hide_flag == 1;
        mDisableNotify = json.disable_notify == 1;
        RewardPriority = (TrophyRewardPriority)json.prio_reward;
        StarNum = json.star_num;
        IsEnded = json.is_ended != 0;
        return true;
    }

    public virtual void SetTrophyObjectives(ref TrophyObjective[] trophy_objectives, JSON_TrophyParam? json, int objective_length)
    {
        trophy_objectives = new TrophyObjective[objective_length];
        if (json == null) return;
        for (int i = 0; i < objective_length; i++)
            trophy_objectives[i] = new TrophyObjective
            {
                Param = this,
                index = i,
                type = (TrophyConditionTypes)json.type,
                ival = json.ival,
                sval = json.sval?.ToList(),
            };
    }

    public void init() => localizedNameID = typeof(TrophyParam).GenerateLocalizedID(iname, "NAME");

    public void localizeFields(string language)
    {
        init();
        Name = MasterText.Get(language, localizedNameID);
    }

    public static RewardItem[] InitializeItems(JSON_TrophyParam json) => Rewards(
        (json.reward_item1_iname, json.reward_item1_num), (json.reward_item2_iname, json.reward_item2_num),
        (json.reward_item3_iname, json.reward_item3_num));

    public static RewardItem[] InitializeArtifacts(JSON_TrophyParam json) => Rewards(
        (json.reward_artifact1_iname, json.reward_artifact1_num), (json.reward_artifact2_iname, json.reward_artifact2_num),
        (json.reward_artifact3_iname, json.reward_artifact3_num));

    public static RewardItem[] InitializeConceptCards(JSON_TrophyParam json) =>
        Rewards((json.reward_cc_1_iname, json.reward_cc_1_num), (json.reward_cc_2_iname, json.reward_cc_2_num));

    public bool ContainsCondition(TrophyConditionTypes type) => Array.Exists(Objectives, objective => objective.type == type);

    public bool IsExternalType() => Array.Exists(Objectives, objective => objective.IsExternalType);

    public bool IsAvailablePeriod(DateTime now, bool is_grace) => IsChallengeMission
        ? ChallengeCategoryParam?.IsAvailablePeriod(now) == true
        : CategoryParam?.IsAvailablePeriod(now, is_grace) == true;

    /// <summary>Whether the mission still matters: long ended ones are not even loaded.</summary>
    public bool IsPlanningToUse(DateTime now) => IsChallengeMission || (CategoryParam is { } category &&
        AddTimeSpan(AddTimeSpan(category.end_at.DateTimes, GetGraceRewardSpan()), GetAvailableSpan()) >= now);

    /// <summary>Until when the reward can be fetched.</summary>
    public DateTime GetGraceRewardTime()
    {
        if (CategoryParam is not { } category) return default;
        var end = category.end_at.DateTimes;
        return AddTimeSpan(category.IsBeginner ? category.EndFor(end) : category.GetQuestTime(end, false), GetGraceRewardSpan());
    }

    /// <param name="days">A bit for each day of the week, from the second bit on.</param>
    public void ConvertDayRepeat(int days)
    {
        if (days < 2) return;
        for (int i = 0; i < DaysRepeat.Length; i++) DaysRepeat[i] = (days >> (i + 1) & 1) != 0;
    }

    public TimeSpan GetGraceRewardSpan() => MissionTimes.Grace;

    public TimeSpan GetAvailableSpan() => MissionTimes.Available;

    public DateTime AddTimeSpan(DateTime time, TimeSpan span) => MissionTimes.Add(time, span);

    public DateTime SubTimeSpan(DateTime time, TimeSpan span) => MissionTimes.Subtract(time, span);

    public override string ToString() =>
        $"[TrophyParam: IsBeginner={IsBeginner}, IsChallengeMission={IsChallengeMission}, " +
        $"IsChallengeMissionRoot={IsChallengeMissionRoot}, IsDaily={IsDaily}]";

    private static RewardItem[] Rewards(params (string Iname, int Num)[] rewards) =>
        [.. rewards.Where(reward => !string.IsNullOrEmpty(reward.Iname) && reward.Num > 0).Select(reward => new RewardItem(reward.Iname, reward.Num))];
}
