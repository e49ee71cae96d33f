/*
 * Sends the requests by which a guild is run: editing it, reading its board, changing roles,
 * removing members, answering applications and enhancing facilities. Each node builds its request
 * from what an open screen has chosen, or yields null if there is nothing to send. Take then
 * brings the answer into the shared player data and any open guild screen, and On picks the
 * reaction to an error code. The common base sends home a player who is no longer in a guild, and
 * refuses the other errors.
 */
using static VIDA.Network;
using static VIDA.Network.EErrCode;

namespace VIDA;

/// <summary>A request that needs a role, which the player may have lost since the screen opened.</summary>
public abstract class FlowNode_GuildManagement<TAnswer> : FlowNode_GuildRequest<TAnswer> where TAnswer : class, new()
{
    /// <summary>
    /// Returns the reaction without running it. Subclasses handle their own codes first and pass
    /// the rest on to here, or the way home is lost.
    /// </summary>
    protected override Action On(EErrCode code) => code == Guild_NotJoined ? Tell(GuildManager.HOME) : Refuse;
}

/// <summary>
/// Saves the guild's settings from two sources: the draft in GuildCommand for one input, the
/// player's guild as it stands for the other.
/// </summary>
[NodeType("Guild/ReqGuildEdit", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド編集", PinTypes.Input, 1)]
[Pin(PIN_UPDATE, "ギルドデータ更新", PinTypes.Input, 2)]
[Pin(PIN_DONE, "ギルド編集完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuildEdit : FlowNode_GuildManagement<Json_GuildAnswer>
{
    public const int PIN_UPDATE = 2;

    /// <summary>
    /// The output is named outright, because Way knows only the first input and both are to end at
    /// PIN_DONE. Without an open GuildCommand there is no draft, and the request is null.
    /// </summary>
    public override void OnActivate(int pinID) =>
        Send(() => (pinID == PIN_UPDATE ? Player.Guild : GuildCommand.Instance?.TempGuild) is { } guild ? new ReqGuildEdit(guild, ResponseCallback) : null, PIN_DONE);

    /// <summary>
    /// Takes the currencies along with the guild, since an edit can cost coins, as
    /// Guild_PayerCoinShort shows.
    /// </summary>
    protected override void Take(Json_GuildAnswer answer)
    {
        Hub.Deserialize(answer.guild);
        Player.Deserialize(answer.currencies!);
    }

    /// <summary>
    /// A forbidden word or too few coins discards the draft; the preparation period just shows the
    /// server's words, with no event after them.
    /// </summary>
    protected override Action On(EErrCode code) => code is Guild_InputNgWord or Guild_PayerCoinShort ? DropEdits : code == GVG_InPreparePeriod ? Tell() : base.On(code);

    /// <summary>
    /// Steps the screen back and resets the draft, so that the refused values are not offered
    /// again. With no GuildCommand open only the refusal is left.
    /// </summary>
    private void DropEdits()
    {
        GuildCommand.Instance?.StepBack();
        GuildCommand.Instance?.ResetTempGuild();
        Refuse();
    }
}

/// <summary>
/// Reports the board as read. It has pins of its own, 10 and 100, and therefore replaces Way.
/// </summary>
[NodeType("Guild/GuildBoardRead", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 10)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 100)]
public class FlowNode_ReqGuildBoardRead : FlowNode_GuildManagement<object>
{
    public const int PIN_IN_REQUEST = 10, PIN_OUT_SUCCESS = 100;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqGuildBoardRead(ResponseCallback) { IsQuiet = true };

    /// <summary>
    /// The body is not looked at; success alone makes the lobby, if it is open, update itself.
    /// </summary>
    protected override void Take(object body) => GuildLobby.Instance?.ForceAutoUpdate();
}

[NodeType("Guild/ReqGuildMasterChange", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルドメンバー役職変更", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルドメンバー役職変更完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuildChangeRole : FlowNode_GuildManagement<Json_GuildAnswer>
{
    /// <summary>
    /// Needs both a target member with a Uid and one of the three roles; otherwise it gives null.
    /// Making somebody master is a transfer, so the player loses that role by it.
    /// </summary>
    protected override WebAPI? Ask() => GuildCommand.Instance is not { TargetMember.Uid: { } uid } screen ? null : screen.TargetRole switch
    {
        GuildMemberData.eRole.MASTAER => new ReqGuildMasterChange(uid, ResponseCallback),
        GuildMemberData.eRole.SUB_MASTAER => new ReqGuildSubMasterChange(uid, ResponseCallback),
        GuildMemberData.eRole.MEMBER => new ReqGuildGeneralChange(uid, ResponseCallback),
        _ => null,
    };

    protected override void Take(Json_GuildAnswer answer)
    {
        // Has to be read before the answer is deserialized, which puts the new role in its place.
        bool wasMaster = Player.PlayerGuild is { IsGuildMaster: true };
        Hub.Deserialize(answer.guild);
        Hub.Deserialize(answer.player_guild);
        // A master who has handed the guild over no longer has the reward flag. Appointing a sub
        // master leaves the player master, and the flag stays as it was.
        if (wasMaster && Player.PlayerGuild is not { IsGuildMaster: true }) Player.HasGuildReward = false;
    }
}

[NodeType("Guild/ReqGuildMemberKick", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルドメンバー追放", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルドメンバー追放完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuildMemberKick : FlowNode_GuildManagement<Json_GuildAnswer>
{
    /// <summary>
    /// The member comes from the confirmation dialog, not from GuildCommand as with a change of
    /// role; with no dialog or no target there is no request.
    /// </summary>
    protected override WebAPI? Ask() => GuildConfirm.Instance?.TargetMember is { } member ? new ReqGuildMemberKick(member.Uid, ResponseCallback) : null;

    protected override void Take(Json_GuildAnswer answer) => Hub.Deserialize(answer.guild);

    /// <summary>
    /// These two codes forbid the removal for now, so the player is told and stays on the screen.
    /// </summary>
    protected override Action On(EErrCode code) => code is Guild_RaidKickFaild or Guild_NotBanishGVGInPeriod ? Tell() : base.On(code);
}

/// <summary>Answers applications. Each input has its output a hundred further on.</summary>
[NodeType("Guild/ReqGuildRequestEntryApproval", DefaultNodeColor)]
[Pin(PIN_ACCEPT, "ギルド加入申請を承認", PinTypes.Input, 1)]
[Pin(PIN_REJECT, "ギルド加入申請を拒否", PinTypes.Input, 2)]
[Pin(PIN_REJECT_ALL, "ギルド加入申請を一括拒否", PinTypes.Input, 3)]
[Pin(PIN_ACCEPTED, "ギルド加入申請を承認完了", PinTypes.Output, 101)]
[Pin(PIN_REJECTED, "ギルド加入申請を拒否完了", PinTypes.Output, 102)]
[Pin(PIN_ALL_REJECTED, "ギルド加入申請を一括拒否完了", PinTypes.Output, 103)]
public class FlowNode_ReqGuildRequestEntryApproval : FlowNode_GuildManagement<Json_GuildAnswer>
{
    /// <summary>
    /// The outputs must stay the inputs plus 100, as OnActivate computes them: 3 leads to 103.
    /// </summary>
    public const int PIN_ACCEPT = 1, PIN_REJECT = 2, PIN_REJECT_ALL = 3, PIN_ACCEPTED = 101, PIN_REJECTED = 102, PIN_ALL_REJECTED = 103;

    public override void OnActivate(int pinID)
    {
        // Without the dialog nobody is chosen, and neither a request nor an output follows.
        if (GuildConfirm.Instance is not { } dialog) return;
        // Accepting and rejecting one need a TargetMember, and throw without it; rejecting all
        // reads the list of TargetEntryRequests instead.
        Send(() => pinID switch
        {
            PIN_ACCEPT => new ReqGuildRequestEntryApprovalOK(dialog.TargetMember!.Uid, ResponseCallback),
            PIN_REJECT => new ReqGuildRequestEntryApprovalNG([dialog.TargetMember!.Uid], ResponseCallback),
            _ => new ReqGuildRequestEntryApprovalNG([.. dialog.TargetEntryRequests.Select(static applicant => applicant.Uid)], ResponseCallback),
        }, pinID + 100);
    }

    protected override void Take(Json_GuildAnswer answer)
    {
        // Only an acceptance changes who is in the guild, so only then is the guild taken over.
        // The list of applicants gets shorter in all three cases and is always passed on.
        if (Outcome == PIN_ACCEPTED) Hub.Deserialize(answer.guild);
        GuildManager.Instance?.SetEntryRequest(answer.applied_member);
    }
}

/// <summary>Gives a building what the screen beside it has chosen.</summary>
[NodeType("Guild/ReqGuildFacilityEnhance", DefaultNodeColor)]
[Pin(PIN_REQUEST, "ギルド施設強化", PinTypes.Input, 1)]
[Pin(PIN_DONE, "ギルド施設強化完了", PinTypes.Output, 101)]
public class FlowNode_ReqGuildFacilityEnhance : FlowNode_GuildManagement<FlowNode_ReqGuildFacilityEnhance.Json_ResGuildFacilityEnhance>
{
    /// <summary>
    /// Looks for the chosen materials in the SerializeValueBehaviour found from this node. A
    /// missing component, a missing entry or an empty facility_iname gives null instead of a
    /// request.
    /// </summary>
    protected override WebAPI? Ask() =>
        this.Get<SerializeValueBehaviour>()?.list.GetObject<GuildEnhanceMaterial>(GuildSVB_Key.ENHANCE_MATERIAL) is { facility_iname.Length: > 0 } gift
            ? new ReqGuildFacilityEnhance(gift.facility_iname, gift.materials, gift.gold, ResponseCallback)
            : null;

    /// <summary>
    /// Besides the guild, the player's own goods change, as gold and materials are spent; TakeGoods
    /// skips whichever of them is null.
    /// </summary>
    protected override void Take(Json_ResGuildFacilityEnhance answer)
    {
        TakeGoods(answer.player, answer.items);
        Hub.Deserialize(answer.guild);
        Hub.Deserialize(answer.player_guild);
        GuildManager.Instance?.SetEntryRequest(answer.applied_member);
    }

    /// <summary>
    /// Adds the player's side to the common guild answer; both fields may be missing.
    /// </summary>
    public class Json_ResGuildFacilityEnhance : Json_GuildAnswer
    {
        public Json_PlayerData? player;
        public Json_Item[]? items;
    }
}
