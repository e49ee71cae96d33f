/*
 * Ties quest types to the party that fights and the room the player returns to, while requests and
 * the rest of the course come from QuestBattle. BattleKind creates one instance of each class by
 * reflection and shares it between battles, so the classes need a constructor without parameters
 * and should hold no state of a single battle. Only the quests for points change the result
 * screen.
 */
namespace VIDA;

/// <summary>Quests from the events' room.</summary>
internal sealed class EventBattle() : QuestBattle(QuestTypes.Event, QuestTypes.Gps, QuestTypes.Beginner, QuestTypes.UnitRental, QuestTypes.CombatPower)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.Event;
    /// <summary>
    /// Also decides in BattleKind.Of if another kind names the same quest type.
    /// </summary>
    public override RestorePoints Room => RestorePoints.EventQuestList;
}

/// <summary>Quests that are fought for points.</summary>
internal sealed class PointBattle() : QuestBattle(QuestTypes.DragonGod, QuestTypes.PointEvent)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.Event;
    public override RestorePoints Room => RestorePoints.PointQuest;

    /// <summary>Notices wait until the points have been counted up.</summary>
    public override void ShowResult(FlowNode_BattleUI ui)
    {
        // The quest type alone doesn't settle it: a quest without a point entry gets the ordinary
        // result.
        if (PointQuestParam.GetPointQuestParam(GlobalVars.SelectedQuestID) is not null)
        {
            ui.OnResult_PointQuest();
            return;
        }
        FlowNode_NotifyStatus.NotifyEnable();
        ui.OnResult();
    }
}

internal sealed class GenesisBattle() : QuestBattle(QuestTypes.GenesisStory)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.Event;
    public override RestorePoints Room => RestorePoints.GenesisStage;
}

internal sealed class AdvanceBattle() : QuestBattle(QuestTypes.AdvanceStory)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.Event;
    public override RestorePoints Room => RestorePoints.AdvanceStage;
}

/// <summary>The crew's own tales.</summary>
internal sealed class TaleBattle() : QuestBattle(QuestTypes.Character)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.Character;
    public override RestorePoints Room => RestorePoints.CharacterQuestList;
}

/// <summary>The hard part of the story.</summary>
internal sealed class StoryExtraBattle() : QuestBattle(QuestTypes.StoryExtra)
{
    /// <summary>
    /// Sets no room, so the inherited one applies.
    /// </summary>
    public override PlayerPartyTypes Party => PlayerPartyTypes.StoryExtra;
}
