using Content.Arena;
using Content.Guilds;
using Content.Kit;
using Content.Tool;
using Content.Towers;
using static Content.Arena.Stands;
using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Raids;

// What opens from the hunt, and what follows its battles.
internal static partial class HuntRoom
{
    [Tree("UI/Raid/Party")]
    private static GameObject Party()
    {
        var window = TowerWindows.ForFive<RaidPartyWindow>("HuntParty");
        window.Pins().Link(RaidPartyWindow.PIN_OUTPUT_RAIDBOSS_BP_RECOVER, window.Node<FlowNode_ReqRaidResetBp>()).Ignores("End");
        return window.GameObject;
    }

    [Tree("UI/Raid/Boss")]
    private static GameObject Stage()
    {
        var window = Dialog<RaidBossStageInfo>("HuntBoss", "The boss", WindowSize.Large);
        var (pins, sides) = (window.Pins(), Ui.Columns(window, 2, 3));
        window.mRaidImage = Ui.Icon(Ui.Line(sides[0], align: Align.MiddleCenter), RAID_IMAGE, 300);
        window.mClearIcon = Ui.Text(sides[0], "Beaten", TextLook.Name, Align.MiddleCenter).GameObject;
        var head = Ui.Line(sides[1]);
        Ui.Image(head, Skin.Elements[0]).Size(30, 30).Shows(RAID_ELEMENT);
        Artifacts.GearParts.TitleOf(window).Shows(RAID_NAME);
        window.mOwner = Ui.Text(head, "", TextLook.Secondary).Grow();
        window.mRemainTimeText = Ui.Word(head, "", TextLook.Strong);
        window.mAbout = Ui.Text(sides[1]);
        Ui.Gauge(sides[1]).Shows(RAID_HP_GAUGE);
        var health = Ui.Line(sides[1]);
        var state = Ui.Image<ImageArray>(health).Named("State").Size(34, 16);
        state.Images = [Skin.Piece("gauge_health"), Skin.Piece("gauge_half"), Skin.Piece("gauge_low")];
        state.Shows(RAID_HP_GAUGE_COLOR);
        Pair(health, "HP").Shows(RAID_HP_VALUE).OutOf().Shows(RAID_HP_MAX);
        Ui.Value(health, RAID_HP_PERCENT, TextLook.Secondary);
        var leaves = Ui.Line(sides[1], 8);
        Ui.Text(leaves, "When it falls", TextLook.Secondary).Grow();
        window.mBeatReward = Reward(leaves);
        window.mMembers = Ui.Text(sides[1], "", TextLook.Secondary);
        var called = Ui.List(sides[1], gap: 6).Size(height: 132);
        window.mRescueList = called.GameObject;
        var helper = Ui.Row<RectTransform>(called, 60);
        UnitParts.Face(helper, 48).Shows(RAID_SOS_PLAYER_UNIT);
        Ui.Value(helper, RAID_SOS_PLAYER_NAME, TextLook.Heading).Grow();
        Pair(helper, "Level").Shows(RAID_SOS_PLAYER_LEVEL);
        Ui.Value(helper, RAID_SOS_PLAYER_TYPE, TextLook.Strong).Wrap = false;
        Ui.Value(helper, RAID_SOS_BATTLETIME, TextLook.Secondary).Wrap = false;
        window.mRescueListItem = helper.Hidden().GameObject;

        var footer = Ui.Footer(window, Align.MiddleLeft);
        var options = window.Popup(CallOptions, "Agreed");
        var friends = options.Link("Agreed", window.Node<FlowNode_RaidFriendRescueCheck>());
        friends.Link(FlowNode_RaidFriendRescueCheck.TOO_FEW, window.Message("sys.RAID_NEEDS_FRIENDS"));
        friends.Link(FlowNode_RaidFriendRescueCheck.OK, window.Node<FlowNode_ReqRaidRescueSend>()).Link("End", pins, RaidBossStageInfo.PIN_INPUT_INIT);
        var call = Ui.Button(footer, "Call for help", icon: Sign.Chat).Leads(options, "Create").Shows(RAID_BUTTON_RESCUE_SEND, instance: GameParameter.RaidRescueStatusType.Yet);
        var coming = Ui.Text(footer, "Help is on its way.", TextLook.Secondary).Shows(RAID_BUTTON_RESCUE_SEND, instance: GameParameter.RaidRescueStatusType.Done);
        var sure = window.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.RAID_CONFIRM_CANCEL");
        sure.Link("Yes", window.Node<FlowNode_ReqRaidRescueCancel>()).Link("End", window.Exit("Changed"));
        Ui.Button(footer, "Give up").Leads(sure, "Open").Shows(RAID_BUTTON_RESCUE_CANCEL);
        Ui.Space(footer);
        Ui.Text(footer, "It is asleep.", TextLook.Strong).Shows(RAID_BUTTON_INFOSCHEDULECLOSE);
        var fight = Onward(footer, "Fight").Leaves(window, "Fight").Shows(RAID_BUTTON_CHALLENGE).WhyNot("The boss is asleep.");
        window.mWhileThere = [call.GameObject, coming.GameObject, fight.GameObject];

        var take = window.Node<FlowNode_ReqRaidRewardBeat>();
        take.Link("End", pins, RaidBossStageInfo.PIN_INPUT_CHECK_REWARD);
        pins.Link(RaidBossStageInfo.PIN_OUTPUT_GET_REWARD, window.Popup(Spoils), "Create").Link("Destroyed", pins, RaidBossStageInfo.PIN_INPUT_CHECK_REWARD);
        var helpers = pins.Link(RaidBossStageInfo.PIN_OUTPUT_FINISH_REWARD, window.Node<Flownode_RaidCheckRescueCount>());
        helpers.Link(Flownode_RaidCheckRescueCount.HAS_RESCUE_MEMBER, window.Popup(Friends.Profiles.Met), "Create").Link("Destroyed", window.Exit("Changed"));
        helpers.Link([Flownode_RaidCheckRescueCount.NOTHING, Flownode_RaidCheckRescueCount.ERROR], window.Exit("Changed"));
        Onward(footer, "Take the reward").Leads(take).Shows(RAID_BUTTON_REWARD);
        return window.GameObject;
    }

    [Tree("UI/Raid/Received")]
    private static GameObject Received() => Told("HuntReceived", static window => window.mRewardItem = Reward(Ui.Line(window, 10, Align.MiddleCenter), 84));

    /// <summary>What a beaten boss has left, with the pay for the work on it.</summary>
    [Tree("UI/Raid/Spoils")]
    private static GameObject Spoils() => Told("HuntSpoils", static window =>
    {
        window.mRewardAllDraw = true;
        window.mBeatReward = Captioned(window, "It was sitting on");
        window.mRatioReward = Captioned(window, "For your part of the work");
        window.mAmountReward = Captioned(window, "For all the harm you did");
    });

    private static GameObject Told(string name, Action<RaidRewardReceiveWindow> fill)
    {
        var window = Dialog<RaidRewardReceiveWindow>(name, "", WindowSize.Medium);
        window.mTitleText = Ui.Text(window, "", TextLook.Title, Align.MiddleCenter);
        window.mMessageText = Ui.Text(window, "", align: Align.MiddleCenter);
        fill(window);
        Onward(Ui.Footer(window), "sys.CMD_OK").Named("HuntReceivedOk").Leaves(window);
        return window.GameObject;
    }

    /// <summary>A line that says what its rewards are for.</summary>
    private static RaidRewardListItem Captioned(EngineObject parent, string caption)
    {
        var item = Ui.Line(parent, 8).GameObject.Add<RaidRewardListItem>();
        Ui.Text(item, caption, TextLook.Secondary).Grow();
        item.RewardList = Reward(item);
        return item;
    }

    [Tree("UI/Raid/CallOptions")]
    private static GameObject CallOptions()
    {
        var window = Dialog<RaidRescueRequestOption>("HuntCall", "Whom shall we call?", WindowSize.Small);
        window.mAll = Ui.Toggle(window, "Everybody", true);
        window.mGuild = Ui.Toggle(window, "Your guild");
        var alone = Ui.Text(window, "You are in no guild.", TextLook.Secondary).Hidden();
        window.mFriend = Ui.Toggle(window, "Your friends");
        var friendless = Ui.Text(window, "You have no friends here yet.", TextLook.Secondary).Hidden();
        var lacks = window.AtStart().Link(window.Node<FlowNode_RaidRescueToggleSet>());
        foreach (var (lack, toggle, words) in new[] { (FlowNode_RaidRescueToggleSet.NO_GUILD, window.mGuild, alone), (FlowNode_RaidRescueToggleSet.NO_FRIENDS, window.mFriend, friendless) })
        {
            lacks.Switches(lack, toggle.Transform.Parent!, on: false);
            lacks.Switches(lack, words, on: true);
        }
        window.Pins().Link("Finish", window.Exit("Agreed"));
        Onward(Ui.Footer(window), "Call them").Leads(window.Pins(), "Set");
        return window.GameObject;
    }

    [Tree("UI/Raid/Calls")]
    private static GameObject Calls()
    {
        var window = Dialog<RaidRescueList>("HuntCalls", "They need help", WindowSize.Large);
        var pins = window.Pins();
        var list = Ui.List(window, gap: 6);
        var row = Ui.Row<RaidRescueListItem>(list, 106);
        Ui.Icon(row, RAID_RESCUE_RAID_ICON, 66);
        var boss = Ui.Stack(row, 4).Grow();
        var called = Ui.Line(boss, 8);
        Ui.Image(called, Skin.Elements[0]).Size(24, 24).Shows(RAID_RESCUE_RAID_ELEMENT);
        Ui.Value(called, RAID_RESCUE_RAID_NAME, TextLook.Heading).Wrap = false;
        Ui.Value(called, RAID_RESCUE_RAID_AREAORDER, TextLook.Secondary).Wrap = false;
        Pair(called, "Round").Shows(RAID_RESCUE_RAID_ROUND);
        Ui.Gauge(boss, thin: true).Shows(RAID_RESCUE_RAID_HP_GAUGE);
        var health = Ui.Stack(row, 0).Size(width: 150);
        Ui.Value(health, RAID_RESCUE_RAID_HP_PERCENT, TextLook.Number);
        Pair(health, "HP").Shows(RAID_RESCUE_RAID_HP_VALUE).OutOf().Shows(RAID_RESCUE_RAID_HP_MAX);
        UnitParts.Face(row, 56).Shows(RAID_RESCUE_PLAYER_UNIT);
        var who = Ui.Stack(row, 0).Size(width: 210);
        Ui.Value(who, RAID_RESCUE_PLAYER_NAME, TextLook.Heading);
        Missions.MissionRoom.Title(who, AwardItem.PlayerType.AwardParam).Shows(RAID_RESCUE_PLAYER_AWARD);
        var facts = Ui.Line(who, 10);
        Pair(facts, "Level").Shows(RAID_RESCUE_PLAYER_LEVEL);
        Ui.Text(facts, "", TextLook.Strong).Shows(RAID_RESCUE_PLAYER_TYPE);
        Ui.Value(facts, RAID_RESCUE_PLAYER_LASTLOGIN, TextLook.Secondary).Wrap = false;
        Ui.Value(row, RAID_RESCUE_REMAIN, TextLook.Secondary, Align.MiddleRight).Size(width: 150);
        Ui.Press(row).Click(window.ListClick, row.GameObject);
        window.mItem = row.Hidden();
        Ui.Empty(list, "Nobody needs help that you could give.");
        window.AtStart().Link(pins, RaidRescueList.PIN_INPUT_INIT);
        pins.Link(RaidRescueList.PIN_OUTPUT_OPEN_POPUP, window.Exit("Picked"));
        var again = window.Node<FlowNode_ReqRaidRescue>();
        again.Link(FlowNode_ReqRaidRescue.PIN_OUTPUT_RESCUE_PLAYER_LEVEL_SHORT, window.Exit("Closed"));
        again.Link("End", pins, RaidRescueList.PIN_INPUT_INIT);
        window.mUpdateButton = Ui.Button(Ui.Footer(window), "Look again", icon: Sign.Swap).Leads(again);
        return window.GameObject;
    }

    [Tree("UI/Raid/Stamps")]
    private static GameObject Stamps()
    {
        var window = Dialog<RaidStampRallyWindow>("HuntStamps", "Card of thanks", WindowSize.Large);
        window.mRoundText = Ui.Text(window, "", TextLook.Name, Align.MiddleCenter);
        Ui.Text(window, "Help others to beat each of these bosses for a stamp.", TextLook.Secondary, Align.MiddleCenter);
        var stamp = window.mRaidIconTemplate = Ui.Panel(Ui.Line(window, 10, Align.MiddleCenter), Plate.Inset, 0).Named("Stamp").Size(112, 112).GameObject.Add<RaidStamp>();
        Ui.Icon(stamp, RAID_ICON_MEDIUM, 92).Place(Align.MiddleCenter, 0, 0, 92, 92);
        stamp.Dead = Ui.Tag(stamp, Align.LowerRight, 4, -4, look: TagLook.Good, sign: Sign.Check).GameObject;
        stamp.Hidden();
        var reward = Ui.Line(window, 10, Align.MiddleCenter);
        Ui.Text(reward, "For a full card", TextLook.Secondary).Wrap = false;
        window.mRaidRewardIconTemplate = Reward(reward);
        var (list, take) = (window.Node<FlowNode_ReqRaidRescueBeatList>(), window.Node<FlowNode_ReqRaidRewardRescueComplete>());
        window.AtStart().Link(list).Link("End", window.Pins(), RaidStampRallyWindow.PIN_INPUT_INIT);
        take.Link("End", window.Popup(Received), "Create").Link("Destroyed", list);
        window.Hearing(FlowNode_ReqRaid.BACK_RESTORE).Link(list); // with another season a new card begins
        window.mRewardButton = Onward(Ui.Footer(window), "Take the reward").Leads(take).WhyNot("The stamp card isn’t full yet.");
        return window.GameObject;
    }

    [Tree("UI/Raid/Ranking")]
    private static GameObject Ranking()
    {
        var window = Dialog<RaidBeatRankingWindow>("HuntRanking", "Ranking of the hunt", WindowSize.Large);
        window.Tabs = Ui.Tabs(window, "sys.RAID_TAB_BEATEN", "Helped", "Guilds", "Guilds that help", "Your guild");
        window.Tabs[^1].Shows(RAID_GUILD_STATS_BUTTON);
        var (guilds, stats, own) = (window.GameObject.Add<RaidGuildRankingWindow>(), window.GameObject.Add<RaidGuildStatsWindow>(), OwnGuild(window));
        var list = Ui.List(window, gap: 6);
        (window.mBeatItem, guilds.mBeatItem) = (Hunter(list), Guild(list));
        (stats.mPlayerGuild, stats.mListItem) = (own, Mate(list));
        (window.mBeatSelf, guilds.mBeatSelf) = (Hunter(window), Guild(window));
        foreach (var self in new[] { window.mBeatSelf, guilds.mBeatSelf }) self.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        Ui.Press(window.mBeatItem.Transform).Click(window.OnPlayer, window.mBeatItem);
        Ui.Press(guilds.mBeatItem.Transform).Click(window.OnGuild, guilds.mBeatItem);
        window.Pins().Link(RaidBeatRankingWindow.PIN_OUTPUT_PLAYER, window.Popup(Friends.Profiles.Speaker), "Create");
        window.Pins().Link(RaidBeatRankingWindow.PIN_OUTPUT_GUILD, window.PopupWithValues(GuildRoom.Details), "Create");
        window.mBeatGuildNone = Ui.Text(window, "You are in no guild.", TextLook.Secondary, Align.MiddleCenter).Hidden().GameObject;
        window.mMatesNone = Ui.Text(list.Content!, "You are in no guild.", TextLook.Secondary, Align.MiddleCenter).Hidden().GameObject;
        Ui.Empty(list, "Nobody yet.");
        var players = window.AtStart().Link(window.Node<FlowNode_ReqRaidRankingBeat>());
        window.Hearing(FlowNode_ReqRaid.BACK_RESTORE).Link(players); // another season has begun
        players.Link("End", window.Node<FlowNode_ReqRaidRankingGuild>())
            .Link("End", window.Node<FlowNode_ReqRaidGuildStats>()).Link("End", window.Pins(), RaidBeatRankingWindow.PIN_INPUT_INIT);
        return window.GameObject;
    }

    private static GameObject Hunter(EngineObject list)
    {
        var row = Ui.Row<RectTransform>(list, 76);
        var (medal, place) = Ui.Rank(row, width: 56);
        medal.Shows(RAID_RANKING_BEAT_RANK_IMAGE);
        place.Shows(RAID_RANKING_BEAT_RANK_TEXT);
        UnitParts.Face(row, 56);
        var words = Ui.Stack(row, 5).Grow();
        var name = Ui.Line(words, 8);
        Ui.Value(name, RAID_RANKING_BEAT_NAME, TextLook.Heading).Wrap = false;
        Missions.MissionRoom.Title(name, AwardItem.PlayerType.AwardParam);
        var facts = Ui.Line(words, 14);
        Pair(facts, "Level").Shows(RAID_RANKING_BEAT_LEVEL);
        Ui.Value(facts, GUILD_OTHER_NAME, TextLook.Secondary).Wrap = false;
        Ui.Text(row, "–", TextLook.Name, Align.MiddleRight).Size(width: 130).Shows(RAID_RANKING_BEAT_SCORE);
        return row.Hidden().GameObject;
    }

    private static GameObject Guild(EngineObject list)
    {
        var row = Ui.Row<RectTransform>(list, 76);
        var (medal, place) = Ui.Rank(row, width: 56);
        medal.Shows(RAID_RANKING_GUILD_RANK_IMAGE);
        place.Shows(RAID_RANKING_GUILD_RANK_TEXT);
        Banner(row, 56, GUILD_OTHER_EMBLEM);
        var words = Ui.Stack(row, 0);
        Ui.Value(words, GUILD_OTHER_NAME, TextLook.Heading);
        var facts = Ui.Line(words, 14);
        Pair(facts, "Level").Shows(RAID_RANKING_GUILD_LEVEL);
        Pair(facts, "Members").Shows(GUILD_OTHER_MEMBER_COUNT).OutOf().Shows(GUILD_OTHER_MEMBER_COUNTMAX);
        Pair(facts, "Master", TextLook.Strong).Shows(GUILD_OTHER_MASTERNAME);
        Ui.Text(row, "–", TextLook.Name, Align.MiddleRight).Size(width: 130).Shows(RAID_RANKING_GUILD_SCORE);
        return row.Hidden().GameObject;
    }

    /// <summary>The player's guild with its places in both rankings.</summary>
    private static GameObject OwnGuild(Component window)
    {
        var panel = Ui.Line(Ui.Panel(window, Plate.Inset, 12), 16);
        Banner(panel, 64, GUILD_OTHER_EMBLEM);
        var words = Ui.Stack(panel, 0).Grow();
        Ui.Value(words, GUILD_OTHER_NAME, TextLook.Name);
        var facts = Ui.Line(words, 14);
        Pair(facts, "Level").Shows(GUILD_OTHER_LEVEL);
        Pair(facts, "Members").Shows(GUILD_OTHER_MEMBER_COUNT).OutOf().Shows(GUILD_OTHER_MEMBER_COUNTMAX);
        Pair(facts, "Master", TextLook.Strong).Shows(GUILD_OTHER_MASTERNAME);
        Standing("Bosses beaten", RAID_GUILD_STATS_BEAT_SCORE, RAID_GUILD_STATS_BEAT_RANK);
        Standing("Others helped", RAID_GUILD_STATS_RESCUE_SCORE, RAID_GUILD_STATS_RESCUE_RANK);
        return panel.Transform.Parent!.Hidden().GameObject;

        void Standing(string caption, ParameterTypes score, ParameterTypes rank)
        {
            var stack = Ui.Stack(panel, 0).Size(width: 170);
            Pair(stack, caption).Shows(score);
            var place = Pair(stack, "Place");
            place.Text = "–";
            place.Shows(rank);
        }
    }

    private static GameObject Mate(EngineObject list)
    {
        var row = Ui.Row<RectTransform>(list, 76);
        UnitParts.Face(row, 56);
        Role(row);
        Ui.Value(row, GUILD_MEMBER_NAME, TextLook.Heading).Grow();
        Pair(row, "Round").Shows(RAID_GUILD_STATS_MEMBER_LAP);
        Pair(row, "sys.RAID_TAB_BEATEN").Shows(RAID_GUILD_STATS_MEMBER_BEAT_SCORE);
        Pair(row, "Helped").Shows(RAID_GUILD_STATS_MEMBER_RESCUE_SCORE);
        return row.Hidden().GameObject;
    }

    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var (window, panel, won, struck) = Result<RaidBattleResult>("HuntResult", "The hunt", isBoss: true, least: 545);
        (window.Won, window.Struck) = (won, struck);
        var boss = Ui.Line(panel, 14);
        Ui.Icon(boss, RAID_IMAGE, 110);
        var words = Ui.Stack(boss, 2).Grow();
        Ui.Value(words, RAID_NAME, TextLook.Name);
        window.Outcome = Ui.Text(words, "", TextLook.Secondary);
        var done = Ui.Line(panel, 12);
        window.CharacterImage = UnitParts.Face(done, 56).WithoutLevel().GameObject;
        window.AttackDamage = Counter(Ui.Stack(done).Grow(), "Damage");
        window.TotalDamage = Counter(panel, "All your damage to it", TextLook.Number);
        var rewards = Ui.Stack(panel, 8);
        window.RewardObject = rewards.GameObject;
        window.BattleReward = Captioned(rewards, "It dropped");
        window.BattleRatioReward = Captioned(rewards, "Your share");
        window.BattleAmountReward = Captioned(rewards, "For the damage");
        window.PaidLater = Ui.Text(rewards, "These wait at the hunt once it is beaten, or come by post if it leaves.", TextLook.Small).GameObject;

        var (pins, next) = (window.Pins(), window.Node<FlowNode_Delay>(static n => n.Timer = 0.4f));
        window.AtStart().Link(pins, RaidBattleResult.PIN_ATTACK_COUNT_ON);
        pins.Link(RaidBattleResult.PIN_ATTACK_COUNTUP_END, pins, RaidBattleResult.PIN_TOTAL_COUNT_ON);
        pins.Link([RaidBattleResult.PIN_TOTAL_COUNTUP_END, RaidBattleResult.PIN_GET_REWARD_END], pins, RaidBattleResult.PIN_REWARD_ON);
        pins.Link([RaidBattleResult.PIN_GET_RAID_BATTLE_RATIOREWARD, RaidBattleResult.PIN_GET_RAID_BATTLE_AMOUNTREWARD], next, "Start").Link("Finished", pins, RaidBattleResult.PIN_REWARD_ON);
        var hurry = Ui.TapArea(window).Named("Hurry").Click("HUNT_HURRY");
        WayOut(window, "Back to the hunt").Click(window.OnLeave);
        pins.Switches(RaidBattleResult.PIN_NOT_RAID_BATTLE_REWARD, hurry, on: false);
        var tap = window.Event("HUNT_HURRY");
        foreach (int skip in new[] { RaidBattleResult.PIN_ATTACK_COUNT_SKIP, RaidBattleResult.PIN_TOTAL_COUNT_SKIP, RaidBattleResult.PIN_GET_REWARD_SKIP }) tap.Link(pins, skip);
        return window.GameObject;
    }

    [Tree("UI/Raid/Season")]
    private static GameObject Season()
    {
        var window = SeasonPay("HuntSeason", RaidRewardList.RaidRewardSelect.Player);
        Won(window, "Bosses beaten", RAID_RANKREWARD_SCORE, RAID_RANKREWARD_RANK);
        window.mListItem = Captioned(window, "For your place");
        Won(window, "Others helped", RAID_RANKREWARD_RESQUESCORE, RAID_RANKREWARD_RESQUERANK);
        window.mListItemAdd = Captioned(window, "For your place");
        return Thanks(window);
    }

    [Tree("UI/Raid/GuildSeason")]
    private static GameObject GuildSeason()
    {
        var window = SeasonPay("HuntGuildSeason", RaidRewardList.RaidRewardSelect.Guild);
        var guild = Ui.Line(Ui.Panel(window, Plate.Inset, 10), 12);
        Banner(guild, 64, RAID_RANKREWARD_GUILDAWARD);
        var words = Ui.Stack(guild, 0).Grow();
        Ui.Value(words, RAID_RANKREWARD_GUILDNAME, TextLook.Name);
        var facts = Ui.Line(words, 12);
        Pair(facts, "Level").Shows(RAID_RANKREWARD_GUILDLEVEL);
        Pair(facts, "Members").Shows(RAID_RANKREWARD_GUILDMEMBER).OutOf().Shows(RAID_RANKREWARD_GUILDMAXMEMBER);
        Pair(facts, "Master", TextLook.Strong).Shows(RAID_RANKREWARD_GUILDMASTERNAME);
        Won(window, "Bosses beaten together", RAID_RANKREWARD_GUILDSCORE, RAID_RANKREWARD_GUILDRANK);
        (window.mListItem, window.mListItemAdd) = (Captioned(window, "For the guild"), Captioned(window, "For each member"));
        window.GuildCaution = Ui.Text(window, "The guild may fly its new emblem from now on.", TextLook.Secondary, Align.MiddleCenter).GameObject;
        return Thanks(window);
    }

    private static RaidRewardList SeasonPay(string name, RaidRewardList.RaidRewardSelect whose)
    {
        var window = Dialog<RaidRewardList>(name, "The hunt is over", WindowSize.Medium);
        window.mRewardType = whose;
        Ui.Text(window, "", TextLook.Secondary, Align.MiddleCenter).Shows(RAID_RANKREWARD_PERIODID);
        return window;
    }

    private static void Won(Component parent, string caption, ParameterTypes score, ParameterTypes rank)
    {
        var line = Ui.Line(parent, 16);
        Ui.Text(line, caption, TextLook.Secondary).Grow();
        Ui.Text(line, "0", TextLook.Number).Shows(score);
        var place = Pair(line, "Place", TextLook.Name);
        place.Text = "–";
        place.Shows(rank);
    }

    private static GameObject Thanks(RaidRewardList window)
    {
        Ui.Text(window, "Your share is in the letterbox.", TextLook.Secondary, Align.MiddleCenter);
        Onward(Ui.Footer(window), "Thank you").Named("Onward").Leaves(window);
        return window.GameObject;
    }
}
