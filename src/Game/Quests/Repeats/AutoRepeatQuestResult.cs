using System.Collections;

namespace VIDA;

/// <summary>Shows what a run brought that was just collected, and counts its victories.</summary>
[Pin(PIN_INPUT_SHOW_RESULT, "Show", PinTypes.Input, 20)]
[Pin(PIN_OUTPUT_SHOW_RESULT_END, "Closed", PinTypes.Output, 100)]
public class AutoRepeatQuestResult : Screen
{
    public const int PIN_INPUT_SHOW_RESULT = 20, PIN_OUTPUT_SHOW_RESULT_END = 100;

    public override void Activated(int pinID) => StartTask(ShowResult());

    private IEnumerator ShowResult()
    {
        var told = this.Get<SerializeValueBehaviour>()!.list;
        var (run, old) = (told.GetObject<AutoRepeatQuestData>(AutoRepeatQuestSVB_Key.RESULT)!, told.GetObject<AutoRepeatQuest_OldData>(AutoRepeatQuestSVB_Key.OLD)!);
        var quest = Hub.FindQuest(run.QuestIname);
        var result = new RaidResult(QuestParam.QuestToPartyIndex(quest?.type ?? QuestTypes.Story))
        {
            quest = quest, pexp = (quest?.pexp ?? 0) * run.CurrentLap, uexp = (quest?.uexp ?? 0) * run.CurrentLap, gold = run.Gold,
            runes_detail = told.GetObject<List<RuneData>>(AutoRepeatQuestSVB_Key.RUNES) ?? [],
        };
        result.Begin(old.player_lv, old.player_exp, old.units);
        result.AddTotal(run.GetDropItemData());
        if (run.CurrentLap > 0) Player.OnQuestWin(run.QuestIname, null, [.. old.units], run.CurrentLap);
        result.Publish();
        yield return RaidResultWindow.Show(RaidResultWindow.ResultButtonType.CloseAndQuestlist);
        Fire(PIN_OUTPUT_SHOW_RESULT_END);
    }
}

/// <summary>The player and the crew as they were before the run was collected.</summary>
public class AutoRepeatQuest_OldData(AutoRepeatQuestData run)
{
    public readonly int player_lv = GameManager.Instance.Player.Lv, player_exp = GameManager.Instance.Player.Exp;
    public readonly List<UnitData> units = RaidResult.CopiesOf(run.GetUnitDatas());
}

/// <summary>Under these names the request leaves its result.</summary>
public static class AutoRepeatQuestSVB_Key
{
    public const string RESULT = "auto_repeat_quest_result", OLD = "auto_repeat_quest_old", RUNES = "auto_repeat_quest_runes";
}
