/*
 * Builds the request for a resumed or new battle and sends it with ResponseCallback as its
 * receiver.
 */
namespace VIDA;

// What the server is asked.
public partial class FlowNode_StartQuest
{
    private void ResumeQuest()
    {
        // Read before the next line clears it. The kind comes from GlobalVars.QuestType because a
        // resume doesn't look up mStartingQuest.
        long battle = GlobalVars.BtlID;
        GlobalVars.BtlID.Set(0);
        GlobalVars.BtlIDStatus.Set(true);
        ExecRequest(BattleKind.Of(GlobalVars.QuestType).Resume(battle, ResponseCallback));
    }

    private void LoadQuestStart()
    {
        Hub.AudienceMode = false;
        // Off first, so that the early exits below don't leave an older mode on.
        GlobalVars.GvGBattleMode.Set(false);
        if (mStartingQuest is not { } quest)
        {
            DebugUtility.LogError($"There is no quest {GlobalVars.SelectedQuestID}.");
            GiveUp(PIN_OUT_FAILED);
            return;
        }
        var choice = BattleChoice.Made(quest);
        if (!choice.Kind.MayStart)
        {
            GiveUp(PIN_OUT_FAILED);
            return;
        }
        GlobalVars.GvGBattleMode.Set(quest.IsGvG);
        // No request means that this kind needs no answer, so the scene starts without battle
        // data.
        if (choice.Kind.Start(choice, ResponseCallback) is { } request)
        {
            ExecRequest(request);
            return;
        }
        ActivateOutputLinks(PIN_OUT_NETWORK_SUCCESS);
        StartTask(StartScene(null));
    }
}
