/*
 * Holds the data of a chapter, its place in the tree of chapters and the player's tries in it, and
 * answers whether it can be entered. Deserialize copies the JSON and empties the quests, but
 * leaves parent, children and challengeCount alone. Checks of dates and keys compare Unix times or
 * a date that the caller passes in. Limits on tries work up the tree: a chapter without one falls
 * under the nearest above that has one, and both the check and the count go through that search.
 */
using Jx;

namespace VIDA;

/// <summary>What opens a chapter that is locked with keys: for a while, or for some tries.</summary>
public enum KeyQuestTypes
{
    /// <summary>
    /// Also the answer for archives, even when they take keys.
    /// </summary>
    None = 0,
    Timer = 1,
    Count = 2,
}

/// <summary>A chapter of the quest map, or a group of chapters.</summary>
public partial class ChapterParam
{
    public string localizedNameID;
    public string localizedExprID;
    public string iname;
    public string name;
    public string expr;
    /// <summary>
    /// The text itself is held by ShareVariable; this is its index there, and -1 until the setter
    /// has run.
    /// </summary>
    private short world_index = -1;
    public long start;
    public long end;
    /// <summary>
    /// Unix time at which a Timer chapter closes again. Below 1 it counts as not unlocked, for
    /// Count chapters as well.
    /// </summary>
    public long key_end;
    public bool hidden;
    private short section_index = -1;
    public string banner;
    public string prefabPath;
    public ChapterParam? parent;
    public List<ChapterParam> children = [];
    public List<QuestParam> quests = [];
    public SectionParam? sectionParam;
    public List<KeyItem> keys = [];
    public long keytime;
    public string helpURL;
    public int beginnerLock;
    private int m_challenge_limit;
    public int challengeCount;
    private int mCombatPowerValue;
    internal bool m_IsArchiveQuest;

    public string world
    {
        get => Singleton<ShareVariable>.Instance.str.Get(ShareString.Type.ChapterParam_world, world_index);
        set => world_index = Singleton<ShareVariable>.Instance.str.Set(ShareString.Type.ChapterParam_world, value);
    }

    public string section
    {
        get => Singleton<ShareVariable>.Instance.str.Get(ShareString.Type.ChapterParam_section, section_index);
        set => section_index = Singleton<ShareVariable>.Instance.str.Set(ShareString.Type.ChapterParam_section, value);
    }

    public int CombatPowerValue { get => mCombatPowerValue; set => mCombatPowerValue = value; }
    public bool IsArchiveQuest => m_IsArchiveQuest;
    public bool HasChallengeLimit => ChallengeLimitCount() > 0;

    public void Deserialize(string language, JSON_ChapterParam json)
    {
        // Comes first, because the localized IDs are built from iname, and the localized texts
        // replace the name and expr from the JSON.
        Deserialize(json);
        localizeFields(language);
    }

    public void init()
    {
        localizedNameID = typeof(ChapterParam).GenerateLocalizedID(iname, "NAME");
        localizedExprID = typeof(ChapterParam).GenerateLocalizedID(iname, "EXPR");
    }

    public void localizeFields(string language)
    {
        init();
        name = LocalizedText.UlmyGet(language, GameUtility.LocalizedQuestParamFileName, localizedNameID);
        expr = LocalizedText.UlmyGet(language, GameUtility.LocalizedQuestParamFileName, localizedExprID);
    }

    public void Deserialize(JSON_ChapterParam? json)
    {
        if (json is null) throw new InvalidJSONException();
        iname = json.iname;
        name = json.name;
        expr = json.expr;
        world = json.world;
        section = json.chap;
        (start, end, hidden) = (json.start, json.end, json.hide != 0);
        (banner, prefabPath, helpURL) = (json.banr, json.item, json.hurl);
        (m_challenge_limit, beginnerLock) = (json.limit, json.beginner_lock);
        // A key needs both a name and a number above zero; otherwise the list is empty and the
        // chapter isn't a key quest.
        keys = !string.IsNullOrEmpty(json.keyitem1) && json.keynum1 > 0 ? [new KeyItem { iname = json.keyitem1, num = json.keynum1 }] : [];
        // Zero here makes it a Count chapter, anything else a Timer one.
        if (keys.Count > 0) keytime = json.keytime;
        quests.Clear();
    }

    /// <summary>
    /// An end below 1 means there is no period: hidden alone decides and start is ignored. With a
    /// period hidden is ignored, the start belongs to it and the end doesn't.
    /// </summary>
    public bool IsAvailable(DateTime date) => end < 1 ? !hidden : TimeManager.FromUnixTime(start) <= date && date < TimeManager.FromUnixTime(end);

    public bool IsKeyQuest() => keys.Count > 0 && !IsArchiveQuest;
    public KeyQuestTypes GetKeyQuestType() => !IsKeyQuest() ? KeyQuestTypes.None : keytime == 0 ? KeyQuestTypes.Count : KeyQuestTypes.Timer;
    public bool IsDateUnlock(long unixtime) => quests.Exists(quest => quest.IsDateUnlock(unixtime));

    /// <summary>
    /// With a key_end of 1000, a Timer chapter is open at 999 and closed at 1000. A Count chapter
    /// needs key_end only to be set, and stays open while one of its quests can still be
    /// challenged.
    /// </summary>
    public bool IsKeyUnlock(long unixtime) => IsKeyQuest() && IsDateUnlock(unixtime) && key_end >= 1 &&
        (GetKeyQuestType() == KeyQuestTypes.Timer ? unixtime < key_end : quests.Exists(static quest => quest.CheckEnableChallange()));

    public bool CheckHasKeyItem() => keys.Exists(static key => key.IsHasItem());
    public bool CheckHasKey() => keys.Exists(static key => key.IsHas());

    public bool IsQuestCondition() => quests.Exists(static quest => !quest.IsGenAdvBoss && quest.IsQuestCondition());

    /// <summary>
    /// A chapter without such a condition counts as unlocked.
    /// </summary>
    public bool UnLockCombatPowerConditions() =>
        CombatPowerQuestParam.GetCombatPowerQuestParamByArea(iname) is not { } wanted || CombatPowerValue >= wanted.Num;

    /// <summary>
    /// The limit from the JSON goes through the player, so the result can differ from it; below 1
    /// means no limit.
    /// </summary>
    public int ChallengeLimitCount() =>
        GameManager.Instance.Player.GetChallengeLimitCount(ExpansionPurchaseParam.eExpansionType.ChallengeCount, iname, m_challenge_limit);

    /// <summary>The stars won in its quests of a difficulty, and all that there are, also in quests that aren't open yet.</summary>
    public (int Won, int Most) StarsOf(QuestDifficulties difficulty)
    {
        // Only quests held directly count, not those of child chapters.
        var shown = quests.FindAll(quest => quest.difficulty == difficulty);
        return (shown.Sum(static quest => quest.GetClearMissionNum()), shown.Sum(static quest => quest.MissionNum));
    }

    public bool CheckEnableChallange() => CheckEnableChallange(out _);

    /// <param name="chapter">The chapter whose limit counts: this one, or the nearest above that has one.</param>
    public bool CheckEnableChallange(out ChapterParam? chapter)
    {
        chapter = null;
        int limit = ChallengeLimitCount();
        // Without a limit here the parent gives both the answer and the chapter; at the top of the
        // tree that is true, with no chapter.
        if (limit < 1) return parent is null || parent.CheckEnableChallange(out chapter);
        chapter = this;
        ChapterParam? above = null;
        // The parent's answer is dropped, as the nearer limit rules. The call only looks for a
        // second limit above, so that the overlap can be logged.
        parent?.CheckEnableChallange(out above);
        if (above is not null && above.iname != iname)
            DebugUtility.LogError($"チャプター [{iname}] と [{above.iname}] で重複した回数制限が行われています");
        return challengeCount < limit;
    }

    /// <summary>
    /// Counts a try on the chapter whose limit applies, which may be one above. False means that no
    /// limit applies and nothing was counted.
    /// </summary>
    public bool IncrementChallangeCount()
    {
        CheckEnableChallange(out var limited);
        int limit = limited?.ChallengeLimitCount() ?? 0;
        if (limited is null || limit < 1) return false;
        int count = limited.challengeCount + 1;
        if (count > limit)
            DebugUtility.LogWarning($"最大挑戦回数が{limit}回のチャプター [{limited.iname}] に、{count}を設定しようとしています。");
        // Never goes past the limit: at 3 of 3 a further try logs a warning, stays at 3 and still
        // returns true.
        limited.challengeCount = Math.Min(count, limit);
        return true;
    }
}
