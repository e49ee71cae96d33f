/*
 * Flow nodes that carry the repeating quest's requests to the server and write the answers into
 * the player's data. In each, OnActivate sends a request and OnSuccess hands the answer to Take,
 * with the output pin and the step that stores it. Start, progress and result follow one run from
 * beginning to end, while the others keep the box, the choices and the order of AP items. They
 * share Player.AutoRepeatQuestProgress, which the screens read, and the local reminder must be
 * kept in step with it.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Sets the chosen quest repeating, as the start screen says.</summary>
[NodeType("AutoRepeatQuest/ReqStart")]
[Pin(10, "Request", PinTypes.Input)]
[Pin(110, "Success", PinTypes.Output, 110)]
public partial class FlowNode_ReqAutoRepeatQuestStart : FlowNode_QuestService
{
    public AutoRepeatQuestStart Target;

    /// <summary>
    /// Sends the choices as they stand on the start screen, with yes and no written as 1 and 0. The
    /// quest comes from the global selection, not from Target.
    /// </summary>
    public override void OnActivate(int pinID) => SendPacked(new ReqAutoRepeatQuestStart(new()
    {
        quest_iname = GlobalVars.SelectedQuestID ?? "", lap_num = Target.LapNum, is_full_box = Target.IsSelectBoxFull ? 1 : 0,
        is_use_drip = Target.IsUseAPHealItem ? 1 : 0, is_push = Target.IsUseNotification ? 1 : 0,
        location = new() { lat = GlobalVars.Location.X, lng = GlobalVars.Location.Y },
    }, ResponseCallback));

    public override void OnSuccess(WWWResult www) => Take(ReadBody(www, static (MP_AutoRepeatQuestStartResponse answer) => answer.body), 110, body =>
    {
        // The run has to be stored first, because the reminder below is worked out from the
        // player's progress.
        Player.Deserialize(body.auto_repeat, true);
        Hub.TakeSpoils(body.player, body.items, null, null, null);
        // Target is read again here, so the screen must still exist when the answer comes.
        Player.SetAutoRepeatQuestToggle(Target.IsSelectBoxFull, Target.IsUseAPHealItem, Target.IsUseNotification);
        if (Target.IsUseNotification) AutoRepeatQuestData.SetLocalNotification(Player.AutoRepeatQuestProgress);
    });
}

/// <summary>Keeps the start screen's choices without starting.</summary>
[NodeType("AutoRepeatQuest/ReqDataSet")]
[Pin(10, "Request", PinTypes.Input)]
[Pin(110, "Success", PinTypes.Output, 110)]
public class FlowNode_ReqAutoRepeatQuestDataSet : FlowNode_QuestService
{
    public AutoRepeatQuestStart Target;

    public override void OnActivate(int pinID) =>
        Send(new ReqAutoRepeatQuestSet(Target.IsSelectBoxFull, Target.IsUseAPHealItem, Target.IsUseNotification, ResponseCallback));

    /// <summary>
    /// The player's own copy changes only once the server has accepted the choices.
    /// </summary>
    public override void OnSuccess(WWWResult www) =>
        Take(110, () => Player.SetAutoRepeatQuestToggle(Target.IsSelectBoxFull, Target.IsUseAPHealItem, Target.IsUseNotification));
}

/// <summary>Asks for what was found since the last lap that the client knows.</summary>
[NodeType("AutoRepeatQuest/ReqProgress")]
[Pin(10, "Request", PinTypes.Input)]
[Pin(110, "Success", PinTypes.Output, 110)]
public partial class FlowNode_ReqAutoRepeatQuestProgress : FlowNode_QuestService
{
    /// <summary>
    /// Asks even when the client knows of no run, for example to learn whether the server has one.
    /// </summary>
    public bool isForceGet;

    public override void OnActivate(int pinID)
    {
        // Without a record and without force nothing is sent and no output fires, so whatever is
        // linked to pin 110 doesn't run.
        if (Player.AutoRepeatQuestProgress.IsExistRecord || isForceGet)
            SendPacked(new ReqAutoRepeatQuestProgress(Player.AutoRepeatQuestProgress.CurrentLap, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody(www, static (MP_AutoRepeatQuestProgressResponse answer) => answer.body), 110, static body =>
    {
        Player.Deserialize(body.auto_repeat, false);
        // The box comes along with the progress, so its size is up to date whenever the laps are.
        Player.SetAutoRepeatQuestBox(body.box_extension_count);
        Player.SetAutoRepeatQuestBoxExpansion(body.box_expansion_purchase_count);
    });
}

/// <summary>Ends the run, collects what it brought and leaves that for the result's window.</summary>
[NodeType("AutoRepeatQuest/ReqResult")]
[Pin(10, "Request", PinTypes.Input)]
[Pin(110, "Success", PinTypes.Output, 110)]
public partial class FlowNode_ReqAutoRepeatQuestResult : FlowNode_QuestService
{
    public override void OnActivate(int pinID) => SendPacked(new ReqAutoRepeatQuestEnd(ResponseCallback));

    /// <summary>
    /// Builds the result from the answer, takes over the spoils, publishes the result and only then
    /// clears the run. The steps build on each other: the members given to Begin are used for
    /// OnQuestWin, and Publish needs the drops and runes added before it.
    /// </summary>
    public override void OnSuccess(WWWResult www) => Take(ReadBody(www, static (MP_AutoRepeatQuestEndResponse answer) => answer.body), 110, static body =>
    {
        // An unknown quest stops here, before any of the player's data has changed.
        var (run, quest) = (body.auto_repeat, Hub.FindQuest(body.auto_repeat.qid) ?? throw new InvalidJSONException());
        // Unit experience is reckoned per lap, so 30 for a quest run 4 times gives 120. The gold
        // is taken from the answer as a total and must not be multiplied.
        var result = new RaidResult(QuestParam.QuestToPartyIndex(quest.type)) { quest = quest, uexp = quest.uexp * run.current_lap_num, gold = run.gold };
        result.Begin((run.units ?? []).Select(static id => Player.FindUnitDataByUniqueID(id)));
        Hub.TakeSpoils(body.player, body.items, body.units, body.story_ex_challenge, body.hot_deals);
        GuildRaidManager.TellEarned(body.guildraid_bp_charge);
        RaidResult.TakeCards(body.cards);
        Hub.Deserialize(body.quests);
        Hub.Deserialize(body.area);
        Hub.TakeMissions(body.trophyprogs, body.bingoprogs, body.guild_trophies);
        // Drops arrive as one list per lap and are joined into a single one; a lap that is null
        // adds nothing.
        result.AddRun(run.drops?.SelectMany(static lap => lap ?? []));
        result.TakeRunes(body.runes_detail, body.rune_storage_used);
        // A run called back before its first lap was done doesn't count as a victory. Otherwise
        // all laps are reported in one call.
        if (run.current_lap_num > 0) Player.OnQuestWin(quest.iname, null, [.. result.members], run.current_lap_num);
        result.Publish();
        Player.AutoRepeatQuestProgress.Reset();
        // The run is gone, so a reminder of its end would be wrong by now.
        AutoRepeatQuestData.CancelLocalNotification();
    });
}

[NodeType("AutoRepeatQuest/ReqSetApItemPriority")]
[Pin(10, "Request", PinTypes.Input)]
[Pin(110, "Success", PinTypes.Output, 110)]
public partial class FlowNode_ReqAutoRepeatQuestSetApItemPriority : FlowNode_QuestService
{
    public AutoRepeatQuestApItemPriority Target;

    /// <summary>
    /// The order is read from the screen when sending, but what is stored afterwards is the
    /// server's answer.
    /// </summary>
    public override void OnActivate(int pinID) => SendPacked(new ReqAutoRepeatQuestSetApItemPriority(Target.GetApItemPriority(), ResponseCallback));

    public override void OnSuccess(WWWResult www) => Take(ReadBody(www, static (MP_ReqAutoRepeatQuestSetApItemPriority answer) => answer.body), 110,
        static body => Player.SetAutoRepeatQuestApItemPriority(body.drip_priority));
}

/// <summary>Asks for the size of the box and for the player's choices, unless they are known.</summary>
[NodeType("AutoRepeatQuest/ReqBox")]
[Pin(10, "Request", PinTypes.Input)]
[Pin(110, "Success", PinTypes.Output, 110)]
public partial class FlowNode_ReqAutoRepeatQuestBox : FlowNode_QuestService
{
    /// <summary>
    /// Asks again even if box and choices are already known.
    /// </summary>
    public bool mRequestForce;

    public override void OnActivate(int pinID)
    {
        // Both must be known to skip the request, since one answer fills both. The output still
        // fires, so the flow goes on as after an answer.
        if (!mRequestForce && Player.AutoRepeatQuestBox.mIsInitialized && Player.AutoRepeatQuestToggleCheck.IsInitialized) ActivateOutputLinks(110);
        else SendPacked(new ReqAutoRepeatQuestBox(ResponseCallback));
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody(www, static (MP_ReqAutoRepeatQuestBoxResponse answer) => answer.body), 110, static body =>
    {
        Player.SetAutoRepeatQuestBox(body.box_extension_count);
        Player.SetAutoRepeatQuestApItemPriority(body.drip_priority);
        Player.SetAutoRepeatQuestBoxExpansion(body.box_expansion_purchase_count);
        Player.SetAutoRepeatQuestToggle(body.is_full_box != 0, body.is_use_drip != 0, body.is_push != 0);
    });
}

[NodeType("AutoRepeatQuest/ReqBoxAdd")]
[Pin(PIN_INPUT_BOX_ADD_START, "Request", PinTypes.Input)]
[Pin(PIN_OUTPUT_BOX_ADD_END, "Success", PinTypes.Output, 110)]
[Pin(PIN_OUTPUT_ERR_NOT_ENOUGH_COIN, "Too few coins", PinTypes.Output, 120)]
[Pin(PIN_OUTPUT_ERR_BOX_SIZE_LIMIT, "As large as can be", PinTypes.Output, 130)]
public partial class FlowNode_ReqAutoRepeatQuestBoxAdd : FlowNode_QuestService
{
    public const int PIN_INPUT_BOX_ADD_START = 10, PIN_OUTPUT_BOX_ADD_END = 110, PIN_OUTPUT_ERR_NOT_ENOUGH_COIN = 120, PIN_OUTPUT_ERR_BOX_SIZE_LIMIT = 130;

    public override void OnActivate(int pinID) => SendPacked(new ReqAutoRepeatQuestBoxAdd(ResponseCallback));

    public override void OnSuccess(WWWResult www) =>
        Take(ReadBody(www, static (MP_ReqAutoRepeatQuestBoxAddResponse answer) => answer.body), PIN_OUTPUT_BOX_ADD_END, static body =>
        {
            Player.Deserialize(body.player);
            Player.SetAutoRepeatQuestBox(body.box_extension_count);
            Player.SetAutoRepeatQuestBoxExpansion(body.box_expansion_purchase_count);
            // The larger box is stored in any case; laps and reminder matter only while a run is
            // going on.
            if (Player.AutoRepeatQuestProgress is not { State: AutoRepeatQuestData.eState.AUTO_REPEAT_NOW } run) return;
            // The new number of laps goes in before the reminder is set anew, as that reads its
            // time from the run.
            run.SetLapMax(body.lap_num);
            if (body.is_push != 0) AutoRepeatQuestData.SetLocalNotification(run);
        });

    /// <summary>
    /// A full-size box and a lack of coins have their own outputs, and any other refusal goes to
    /// OnFailed. With too few coins the player is also offered to buy some.
    /// </summary>
    protected override void OnRefused(EErrCode code)
    {
        if (code == EErrCode.AutoRepeatQuest_BoxSizeLimit) Forget(PIN_OUTPUT_ERR_BOX_SIZE_LIMIT);
        else if (code != EErrCode.AutoRepeatQuest_NotEnoughCoin) OnFailed();
        else
        {
            Forget(PIN_OUTPUT_ERR_NOT_ENOUGH_COIN);
            Hub.ConfirmBuyCoin(null, null);
        }
    }
}
