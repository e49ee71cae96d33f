using Content.Missions;
using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

// What each day brings: the register, the thanks for leading, and the missions.
internal static partial class GuildRoom
{
    private static FlowNode CallingIn(GuildLobby lobby)
    {
        var request = lobby.Node<FlowNode_ReqGuildAttend>();
        var register = lobby.PopupWithValues(Register);
        request.Link(FlowNode_ReqGuildAttend.PIN_DONE, lobby.PopupWithValues(Welcome), "Create").Link("Closed", register, "Create")
            .Link("Closed", lobby.Pins(), GuildLobby.PIN_REFRESH);
        request.Link(FlowNode_ReqGuildAttend.PIN_RECEIVED, register, "Create");
        request.Link([FlowNode_ReqGuildAttend.PIN_CANNOT, FlowNode_ReqGuildAttend.PIN_JOIN_DAY], lobby.Message("errorcode.20250_MESSAGE"));
        request.Link(FlowNode_ReqGuildAttend.PIN_OUT_OF_PERIOD, lobby.Message("errorcode.20251_MESSAGE"));
        return request;
    }

    private static FlowNode Thanking(GuildLobby lobby)
    {
        var request = lobby.Node<FlowNode_ReqGuildRoleBonus>();
        request.Link("Success", lobby.PopupWithValues(Thanks), "Create").Link("Closed", lobby.Pins(), GuildLobby.PIN_REFRESH);
        request.Link(FlowNode_ReqGuildRoleBonus.PIN_WRONG_ROLE, lobby.Message("errorcode.20260_MESSAGE"));
        request.Link(FlowNode_ReqGuildRoleBonus.PIN_OUT_OF_PERIOD, lobby.Message("errorcode.20261_MESSAGE"));
        return request;
    }

    [Tree("UI/Guild/Welcome")]
    private static GameObject Welcome()
    {
        var window = Dialog<GuildAttendanceRewardReceive>("Welcome", "Good to see you", WindowSize.Small);
        window.RewardText = Ui.Text(window, "", align: Align.MiddleCenter);
        window.RewardTemplate = Reward(Ui.Line(window, align: Align.MiddleCenter).Grow(1, 1), Things.Side);
        Onward(Ui.Footer(window), "Thank you").Leaves(window);
        return window.GameObject;
    }

    [Tree("UI/Guild/Register")]
    private static GameObject Register()
    {
        var window = Dialog<GuildAttendanceList>("Register", "The register", WindowSize.Large);
        var row = Ui.Row<RectTransform>(Ui.List(window, 2, new(512, 82), 8), 82);
        Ui.Press(Member(row)).Click(window.OnClickMemberUnitIcon, row.GameObject);
        window.Pins().Link(GuildAttendanceList.PIN_PLAYER, window.Popup(Friends.Profiles.Member), "Create");
        window.Pins().Link(GuildAttendanceList.PIN_OVER, window.Exit("Closed"));
        var tick = Ui.Image<ImageArray>(row).Size(36, 36).Shows(GUILD_ATTEND_STATUS);
        tick.Images = [Skin.Of(Emblem.Star_Empty), Skin.Of(Emblem.Star)];
        window.MemberTemplate = row.Hidden().GameObject;
        var footer = Ui.Footer(window, Align.MiddleLeft);
        (window.CurrentAttendCountText, window.PrevAttendCountText) = (Pair(footer, "Here today", TextLook.Name), Pair(footer, "Yesterday", TextLook.Name));
        window.AttendanceTimerText = Pair(footer, "The day ends in");
        Ui.Space(footer);
        Ui.Button(footer, "Rewards", icon: Sign.Gift).Leads(window.PopupWithValues(RegisterRewards), "Create");
        return window.GameObject;
    }

    [Tree("UI/Guild/RegisterRewards")]
    private static GameObject RegisterRewards()
    {
        var window = Dialog<GuildAttendanceRewardInfo>("RegisterRewards", "For calling in", WindowSize.Medium);
        Ui.Text(window, "The more who call in today, the more everybody gets tomorrow.", TextLook.Secondary, Align.MiddleCenter);
        window.RewardListItemTemplate = Tier(Ui.List(window, gap: 8), "Members, at least");
        return window.GameObject;
    }

    [Tree("UI/Guild/Thanks")]
    private static GameObject Thanks()
    {
        var window = Dialog<GuildRoleBonusRewardReceive>("Thanks", "", WindowSize.Small);
        window.TitleText = window.Transform.Find("Frame/Title")!.InChildren<Label>()!;
        window.MainText = Ui.Text(window, "", align: Align.MiddleCenter);
        window.RewardListItemTemplate = Reward(Ui.Line(window, align: Align.MiddleCenter).Grow(1, 1), Things.Side);
        window.ReceivedStamp = Ui.Text(window, "It is yours.", TextLook.Heading, Align.MiddleCenter).GameObject;
        window.AlreadyStamp = Ui.Text(window, "Collected already. There is more tomorrow.", TextLook.Secondary, Align.MiddleCenter).GameObject;
        var footer = Ui.Footer(window);
        Ui.Button(footer, "By level").Leads(window.PopupWithValues(ThanksByLevel), "Create");
        Onward(footer, "Thank you").Leaves(window);
        return window.GameObject;
    }

    [Tree("UI/Guild/ThanksByLevel")]
    private static GameObject ThanksByLevel()
    {
        var window = Dialog<GuildRoleBonusRewardInfo>("ThanksByLevel", "Daily thanks", WindowSize.Medium);
        window.GuildCurrentFacilityLvText = Pair(window, "Your guild has level");
        window.RewardListItemTemplate = Tier(Ui.List(window, gap: 8), "From level");
        return window.GameObject;
    }

    [Tree("UI/Guild/Missions")]
    private static GameObject MissionList()
    {
        var window = Dialog<TrophyWindow>("GuildMissions", "Together, today", WindowSize.Large);
        var pins = window.Pins();
        var top = Ui.Line(window);
        Ui.Text(top, "What any member does counts for all, and all collect.", TextLook.Secondary).Grow();
        window.GuildDailyCollectiveReceiptBtn = Onward(top, "Collect all").Named("CollectAll").Leads(pins, TrophyWindow.PIN_GETALL_GUILD);
        var page = Ui.Stack(window).Grow(1, 1).Hidden();
        window.GuildDailyTrophyList = MissionRoom.Missions<GuildTrophyList>(page, MissionPlateList.TrophyTypes.Daily);
        window.AtStart().Link(pins, TrophyWindow.PIN_INIT_GUILD_DAILY).Link(TrophyWindow.PIN_GUILD_DAILY, window.Node<FlowNode_ToggleGameObject>(n => n.Target = page.GameObject), "Enable");
        var claim = pins.Link(TrophyWindow.PIN_REWARD_CHECK, window.Node<FlowNode_ReqGuildTrophyReward>());
        claim.Link("Success", window.PopupWithValues(Things.Window), "Create");
        claim.Link("Success", pins, TrophyWindow.PIN_REFRESH_GUILD);
        for (int refusal = 150; refusal <= 153; refusal++) claim.Link(refusal, window.Exit("Closed"));
        window.Hearing(GameManager.NewDay).Link(window.Node<FlowNode_ReqGuildTrophy>().Ignores("Cancel", FlowNode_ReqGuildTrophy.PIN_NOT_JOINED), "Request")
            .Link("Success", pins, TrophyWindow.PIN_REFRESH_GUILD);
        var toYard = pins.Link(TrophyWindow.PIN_GOTO_GUILD, window.Exit("Closed"));
        Ways.Connect(window, null);
        pins.OutputLinks = [.. pins.OutputLinks.Where(link => link.SrcPinID != TrophyWindow.PIN_GOTO_GUILD || link.Dest == toYard)];
        return window.GameObject;
    }
}
