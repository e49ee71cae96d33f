namespace VIDA;

/// <summary>What came of a quest that was won without a battle, once or many times.</summary>
public class RaidResult(PlayerPartyTypes type)
{
    public QuestParam? quest;
    public int pexp, uexp, gold;

    /// <summary>Copies of those who went, as they were before.</summary>
    public List<UnitData> members = new(new PartyData(type).MAX_UNIT);
    public List<RaidQuestResult> results = [];

    /// <summary>The episode that each member stood at before.</summary>
    public QuestParam?[] chquest = [];
    public string[]? campaignIds;

    /// <summary>What each of several quests taught, and under which campaigns. Without any, <see cref="uexp"/> and <see cref="campaignIds"/> count.</summary>
    public List<(int Exp, QuestCampaignData[] Campaigns)> lessons = [];
    public List<RuneData> runes_detail = [];

    private int mOldExp, mOldLevel;

    private static PlayerData Player => GameManager.Instance.Player;

    /// <summary>What each member learns of it all.</summary>
    public int[] LessonsOfMembers()
    {
        List<(int Exp, QuestCampaignData[] Campaigns)> taught = lessons.Count > 0 ? lessons : [(uexp, GameManager.Instance.FindQuestCampaigns(campaignIds))];
        return [.. members.Select(member => taught.Sum(lesson => QuestCampaignData.LessonOf(member.UnitID, lesson.Exp, lesson.Campaigns)))];
    }

    /// <summary>Notes how the player and those who go stand now.</summary>
    public void Begin(IEnumerable<UnitData?> units) => Begin(Player.Lv, Player.Exp, CopiesOf(units));

    /// <summary>The same for a moment that has passed.</summary>
    public void Begin(int level, int exp, List<UnitData> crew)
    {
        (mOldLevel, mOldExp, members) = (level, exp, crew);
        chquest = [.. members.Select(static unit => unit.GetCurrentCharaEpisodeData()?.Param)];
    }

    /// <summary>The player's units as they are now, each once.</summary>
    public static List<UnitData> CopiesOf(IEnumerable<UnitData?> units) =>
        [.. units.Select(static unit => Player.FindUnitDataByUniqueID(unit?.UniqueID ?? 0)).OfType<UnitData>().Distinct().Select(static unit =>
        {
            var copy = new UnitData();
            copy.Setup(unit);
            return copy;
        })];

    public void AddRun(IEnumerable<BattleCore.Json_BtlDrop>? drops) => results.Add(new RaidQuestResult
    {
        index = results.Count, pexp = quest?.pexp ?? 0, uexp = quest?.uexp ?? 0, gold = quest?.gold ?? 0, drops = [.. (drops ?? []).Select(Known)],
    });

    /// <summary>For an answer that tells of all runs together.</summary>
    public void AddTotal(IEnumerable<QuestResult.DropItemData?> drops) =>
        results.Add(new RaidQuestResult { index = results.Count, pexp = pexp, uexp = uexp, gold = gold, drops = [.. drops] });

    /// <inheritdoc cref="AddTotal(IEnumerable{QuestResult.DropItemData?})"/>
    public void AddTotal(IEnumerable<BattleCore.Json_BtlDrop> drops) => AddTotal(drops.Select(Known));

    /// <summary>Reads the runes that were found, and notes how many the player has now.</summary>
    public static List<RuneData> TakeRunes(Json_RuneData[]? runes, int stored)
    {
        if (runes is not { Length: > 0 }) return [];
        Player.NoteRunes(stored);
        return QuestRows.All(runes, static (RuneData rune, Json_RuneData row) => rune.Deserialize(row));
    }

    /// <summary>Leaves the result for its window, once the answer is applied.</summary>
    public void Publish()
    {
        pexp = Player.Exp - mOldExp;
        if (Player.Lv > mOldLevel) Player.OnPlayerLevelChange(Player.Lv - mOldLevel);
        if (results.Exists(static run => Array.Exists(run.drops, static drop => drop is { IsConceptCard: true }))) Player.OnDirtyConceptCardData();
        Player.OnGoldChange(gold);
        GlobalVars.RaidResult = this;
        GlobalVars.PlayerExpOld.Set(mOldExp);
        GlobalVars.PlayerExpNew.Set(Player.Exp);
        GlobalVars.PlayerLevelChanged.Set(Player.Lv != mOldLevel);
        GameManager.Instance.RequestUpdateBadges(GameManager.BadgeTypes.All);
    }

    private static QuestResult.DropItemData? Known(BattleCore.Json_BtlDrop drop, int place)
    {
        var (kind, master) = (drop.dropItemType, GameManager.Instance.MasterParam);
        if (kind == EBattleRewardType.Unknown) DebugUtility.LogError($"不明なドロップ品が登録されています。iname:{drop.iname} (itype:{drop.itype})");
        if (!(kind == EBattleRewardType.Item && master.GetItemParam(drop.iname, false) is not null) &&
            !(kind == EBattleRewardType.ConceptCard && master.GetConceptCardParam(drop.iname) is not null)) return null;
        var data = new QuestResult.DropItemData();
        data.SetupDropItemData(kind, place, drop.iname, drop.num);
        return data;
    }
}

public class RaidQuestResult
{
    public int index, pexp, uexp, gold;
    public QuestResult.DropItemData?[] drops = [];
}

public static partial class GlobalVars
{
    public static RaidResult? RaidResult;
}
