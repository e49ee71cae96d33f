/*
 * Answers what kind of quest is being fought by reading mQuestParam at each call. All of it can be
 * asked before a quest is set: names are then null and the yes-or-no questions false.
 */
namespace VIDA;

public sealed partial class BattleCore
{
    internal QuestParam? Quest => mQuestParam;
    public string? QuestID => mQuestParam?.iname;
    public string? QuestName => mQuestParam?.name;
    public string? QuestTerms => mQuestParam?.cond;
    /// <summary>
    /// Without a quest this is the type numbered 0, so it cannot tell the two apart; IsQuest can,
    /// since null equals no type.
    /// </summary>
    public QuestTypes QuestType => mQuestParam?.type ?? 0;
    public string? QuestClearEventName => mQuestParam?.event_clear;
    public bool IsUnitChange => mQuestParam is { IsUnitChange: true };
    public bool IsMultiLeaderSkill => mQuestParam is { IsMultiLeaderSkill: true };

    public bool IsTower => IsQuest(QuestTypes.Tower);
    public bool IsOrdeal => IsQuest(QuestTypes.Ordeal);
    public bool IsRaidQuest => IsQuest(QuestTypes.Raid);
    public bool IsGuildRaidQuest => IsQuest(QuestTypes.GuildRaid);
    public bool IsGenesisStory => IsQuest(QuestTypes.GenesisStory);
    public bool IsGenesisBoss => IsQuest(QuestTypes.GenesisBoss);
    public bool IsAdvanceStory => IsQuest(QuestTypes.AdvanceStory);
    public bool IsAdvanceBoss => IsQuest(QuestTypes.AdvanceBoss);
    public bool IsGvGQuest => IsQuest(QuestTypes.GvG);
    public bool IsDragonGod => IsQuest(QuestTypes.DragonGod);
    public bool IsPointEvent => IsQuest(QuestTypes.PointEvent);
    public bool IsPointQuest => IsDragonGod || IsPointEvent;
    /// <summary>
    /// Told by a property of the quest itself, not by its type as the others above.
    /// </summary>
    public bool IsWorldRaid => mQuestParam is { IsWorldRaid: true };

    /// <summary>
    /// Looks the quest up anew by its iname, so the result comes from Supplies and not from the
    /// field that Quest returns.
    /// </summary>
    public QuestParam? GetQuest() => mQuestParam is null ? null : Supplies.FindQuest(mQuestParam.iname);

    private bool IsQuest(QuestTypes type) => mQuestParam?.type == type;
}
