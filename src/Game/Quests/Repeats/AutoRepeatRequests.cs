using static VIDA.Network;

namespace VIDA;

/// <summary>Sets the chosen quest repeating, as the start screen says.</summary>
[NodeType("AutoRepeatQuest/ReqStart")]
[Pin(PIN_INPUT_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUTPUT_SUCCESS, "Success", PinTypes.Output, 110)]
public partial class FlowNode_ReqAutoRepeatQuestStart : FlowNode_QuestService<ReqAutoRepeatQuestStart.Response>
{
    public const int PIN_INPUT_REQUEST = 10, PIN_OUTPUT_SUCCESS = 110;

    public AutoRepeatQuestStart Target;

    protected override (int Input, int Output) Way => (PIN_INPUT_REQUEST, PIN_OUTPUT_SUCCESS);

    protected override WebAPI Ask() => new ReqAutoRepeatQuestStart(new()
    {
        quest_iname = GlobalVars.SelectedQuestID ?? "", lap_num = Target.LapNum, is_full_box = Target.IsSelectBoxFull ? 1 : 0,
        is_use_drip = Target.IsUseAPHealItem ? 1 : 0, is_push = Target.IsUseNotification ? 1 : 0,
        location = new() { lat = GlobalVars.Location.X, lng = GlobalVars.Location.Y },
    }, ResponseCallback).Packed();

    protected override void Take(ReqAutoRepeatQuestStart.Response body)
    {
        Player.Deserialize(body.auto_repeat, true);
        Player.CountRepeats(Player.AutoRepeatQuestProgress.LapMax);
        Hub.TakeSpoils(body.player, body.items, null, null, null);
        Player.SetAutoRepeatQuestToggle(Target.IsSelectBoxFull, Target.IsUseAPHealItem, Target.IsUseNotification);
        if (Target.IsUseNotification) AutoRepeatQuestData.SetLocalNotification(Player.AutoRepeatQuestProgress);
    }
}

/// <summary>Keeps the start screen's choices without starting.</summary>
[NodeType("AutoRepeatQuest/ReqDataSet")]
[Pin(10, "Request", PinTypes.Input)]
[Pin(110, "Success", PinTypes.Output, 110)]
public class FlowNode_ReqAutoRepeatQuestDataSet : FlowNode_QuestService<object>
{
    public AutoRepeatQuestStart Target;

    protected override (int Input, int Output) Way => (10, 110);

    protected override WebAPI Ask() => new ReqAutoRepeatQuestSet(Target.IsSelectBoxFull, Target.IsUseAPHealItem, Target.IsUseNotification, ResponseCallback);

    protected override void Take(object body) => Player.SetAutoRepeatQuestToggle(Target.IsSelectBoxFull, Target.IsUseAPHealItem, Target.IsUseNotification);
}

/// <summary>Asks for what was found since the last lap that the client knows.</summary>
[NodeType("AutoRepeatQuest/ReqProgress")]
[Pin(PIN_INPUT_GET_PROGRESS_START, "Request", PinTypes.Input)]
[Pin(PIN_OUTPUT_GET_PROGRESS_END, "Success", PinTypes.Output, 110)]
public partial class FlowNode_ReqAutoRepeatQuestProgress : FlowNode_QuestService<ReqAutoRepeatQuestProgress.Response>
{
    public const int PIN_INPUT_GET_PROGRESS_START = 10, PIN_OUTPUT_GET_PROGRESS_END = 110;

    public bool isForceGet;

    protected override (int Input, int Output) Way => (PIN_INPUT_GET_PROGRESS_START, PIN_OUTPUT_GET_PROGRESS_END);

    protected override WebAPI? Ask() => Player.AutoRepeatQuestProgress.IsExistRecord || isForceGet
        ? new ReqAutoRepeatQuestProgress(Player.AutoRepeatQuestProgress.CurrentLap, ResponseCallback).Packed()
        : null;

    protected override void Take(ReqAutoRepeatQuestProgress.Response body)
    {
        Player.Deserialize(body.auto_repeat, false);
        Player.SetAutoRepeatQuestBox(body.box_extension_count);
        Player.SetAutoRepeatQuestBoxExpansion(body.box_expansion_purchase_count);
    }
}

/// <summary>Ends the run, collects what it brought and leaves that for <see cref="AutoRepeatQuestResult"/> on the same object.</summary>
[NodeType("AutoRepeatQuest/ReqResult")]
[Pin(PIN_INPUT_GET_RESULT_START, "Request", PinTypes.Input)]
[Pin(PIN_OUTPUT_GET_RESULT_END, "Success", PinTypes.Output, 110)]
public partial class FlowNode_ReqAutoRepeatQuestResult : FlowNode_QuestService<ReqAutoRepeatQuestEnd.Response>
{
    public const int PIN_INPUT_GET_RESULT_START = 10, PIN_OUTPUT_GET_RESULT_END = 110;

    protected override (int Input, int Output) Way => (PIN_INPUT_GET_RESULT_START, PIN_OUTPUT_GET_RESULT_END);

    protected override WebAPI Ask() => new ReqAutoRepeatQuestEnd(ResponseCallback).Packed();

    protected override void Take(ReqAutoRepeatQuestEnd.Response body)
    {
        var run = new AutoRepeatQuestData();
        run.Deserialize(body.auto_repeat, true);
        var old = new AutoRepeatQuest_OldData(run);
        Hub.TakeSpoils(body.player, body.items, body.units, body.story_ex_challenge, body.hot_deals);
        GuildRaidManager.TellEarned(body.guildraid_bp_charge);
        Hub.Deserialize(body.quests);
        Hub.Deserialize(body.area);
        Hub.TakeMissions(body.trophyprogs, body.bingoprogs, body.guild_trophies);
        if (body.cards is { Length: > 0 }) Player.OnDirtyConceptCardData();
        FlowNode_ConceptCardGetUnit.AddWon(body.cards);
        if (RuneUtility.CountRuneNum(body.auto_repeat?.drops) > 0) Player.NoteRunes(body.rune_storage_used);
        var told = this.Get<SerializeValueBehaviour>()!.list;
        told.SetObject(AutoRepeatQuestSVB_Key.RESULT, run);
        told.SetObject(AutoRepeatQuestSVB_Key.OLD, old);
        told.SetObject(AutoRepeatQuestSVB_Key.RUNES, RaidResult.TakeRunes(body.runes_detail, body.rune_storage_used));
        Player.AutoRepeatQuestProgress.Reset();
        MyLocalNotification.ResetAutoRepeatQuest();
    }
}

[NodeType("AutoRepeatQuest/ReqSetApItemPriority")]
[Pin(PIN_INPUT_SET_PRIORITY_START, "Request", PinTypes.Input)]
[Pin(PIN_OUTPUT_SET_PRIORITY_END, "Success", PinTypes.Output, 110)]
public partial class FlowNode_ReqAutoRepeatQuestSetApItemPriority : FlowNode_QuestService<ReqAutoRepeatQuestSetApItemPriority.Response>
{
    public const int PIN_INPUT_SET_PRIORITY_START = 10, PIN_OUTPUT_SET_PRIORITY_END = 110;

    public AutoRepeatQuestApItemPriority Target;

    protected override (int Input, int Output) Way => (PIN_INPUT_SET_PRIORITY_START, PIN_OUTPUT_SET_PRIORITY_END);

    protected override WebAPI Ask() => new ReqAutoRepeatQuestSetApItemPriority(Target.GetApItemPriority(), ResponseCallback).Packed();

    protected override void Take(ReqAutoRepeatQuestSetApItemPriority.Response body) => Player.SetAutoRepeatQuestApItemPriority(body.drip_priority);
}

/// <summary>Asks for the size of the box and for the player's choices, unless they are known.</summary>
[NodeType("AutoRepeatQuest/ReqBox")]
[Pin(PIN_INPUT_START, "BOX枠の拡張回数取得", PinTypes.Input)]
[Pin(PIN_OUTPUT_END, "BOX枠の拡張回数取得終了", PinTypes.Output, 110)]
public partial class FlowNode_ReqAutoRepeatQuestBox : FlowNode_QuestService<ReqAutoRepeatQuestBox.Response>
{
    public const int PIN_INPUT_START = 10, PIN_OUTPUT_END = 110;

    public bool mRequestForce;

    protected override (int Input, int Output) Way => (PIN_INPUT_START, PIN_OUTPUT_END);

    protected override WebAPI? Ask() =>
        !mRequestForce && Player.AutoRepeatQuestBox.mIsInitialized && Player.AutoRepeatQuestToggleCheck.IsInitialized
            ? Skip(PIN_OUTPUT_END)
            : new ReqAutoRepeatQuestBox(ResponseCallback).Packed();

    protected override void Take(ReqAutoRepeatQuestBox.Response body)
    {
        Player.SetAutoRepeatQuestBox(body.box_extension_count);
        Player.SetAutoRepeatQuestApItemPriority(body.drip_priority);
        Player.SetAutoRepeatQuestBoxExpansion(body.box_expansion_purchase_count);
        Player.SetAutoRepeatQuestToggle(body.IsFullBox, body.IsUseDrip, body.IsPush);
    }
}

[NodeType("AutoRepeatQuest/ReqBoxAdd")]
[Pin(PIN_INPUT_BOX_ADD_START, "BOX枠の拡張開始", PinTypes.Input)]
[Pin(PIN_OUTPUT_BOX_ADD_END, "BOX枠の拡張終了", PinTypes.Output, 110)]
[Pin(PIN_OUTPUT_ERR_NOT_ENOUGH_COIN, "輝晶石が不足", PinTypes.Output, 120)]
[Pin(PIN_OUTPUT_ERR_BOX_SIZE_LIMIT, "BOX枠が上限に達している", PinTypes.Output, 130)]
public partial class FlowNode_ReqAutoRepeatQuestBoxAdd : FlowNode_QuestService<ReqAutoRepeatQuestBoxAdd.Response>
{
    public const int PIN_INPUT_BOX_ADD_START = 10, PIN_OUTPUT_BOX_ADD_END = 110, PIN_OUTPUT_ERR_NOT_ENOUGH_COIN = 120, PIN_OUTPUT_ERR_BOX_SIZE_LIMIT = 130;

    protected override (int Input, int Output) Way => (PIN_INPUT_BOX_ADD_START, PIN_OUTPUT_BOX_ADD_END);

    protected override WebAPI Ask() => new ReqAutoRepeatQuestBoxAdd(ResponseCallback).Packed();

    protected override void Take(ReqAutoRepeatQuestBoxAdd.Response body)
    {
        Hub.TakeSpoils(body.player, body.items, null, null, null); // a run that goes on may have eaten something
        Player.SetAutoRepeatQuestBox(body.box_extension_count);
        Player.SetAutoRepeatQuestBoxExpansion(body.box_expansion_purchase_count);
        if (Player.AutoRepeatQuestProgress is not { State: AutoRepeatQuestData.eState.AUTO_REPEAT_NOW } run) return;
        Player.CountRepeats(body.lap_num - run.LapMax);
        run.SetLapMax(body.lap_num);
        if (body.is_push != 0) AutoRepeatQuestData.SetLocalNotification(run);
    }

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.AutoRepeatQuest_BoxSizeLimit => Leave(PIN_OUTPUT_ERR_BOX_SIZE_LIMIT),
        EErrCode.AutoRepeatQuest_NotEnoughCoin => OfferGems,
        _ => OnFailed,
    };

    private void OfferGems()
    {
        Leave(PIN_OUTPUT_ERR_NOT_ENOUGH_COIN)();
        Hub.ConfirmBuyCoin(null, null);
    }
}
