using Content.Home;
using Content.Kit;
using Content.Quests;
using Content.Screens;
using Content.Tables;
using static Content.Kit.GrowthParts;

namespace Content.Units;

/// <summary>The room of bonds, where friends grow together.</summary>
internal static class BondRoom
{
    public const string Name = "Bonds";

    public static void DressDoor(VIDA_Button door) => door.GameObject.Add<BondHomeInformChecker>().Badge = Ui.New(door).GameObject;

    [Data(BondTop.BannerSheet)]
    private static SpriteSheet Banners() => new()
    {
        Items = [.. Sheet.Read("Bonds").Rows.Select(static row => new SpriteSheet.Item { n = "BG_" + row["group"], s = Ref.To<Sprite>("UI/Bond/Banners/" + row["group"].ToLowerInvariant()) })],
    };

    [Scene(Name)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Name);
        var room = Ui.Screen<BondTop>("BondTop");
        room.Transform.SetParent(root.Transform, false);
        Shortcuts.Header(room, "Bonds");
        Values.Purse(room);
        var left = Ui.Panel(room, Plate.Window, 20).Size(width: 470);
        var narrowing = Ui.Line(left).Size(height: 50);
        room.mIsCanLvUpToggle = Ui.Toggle(narrowing, "Only those who can grow closer").Named("Ready");
        Ui.Space(narrowing);
        var filter = Ui.Button(narrowing, "Whose?", size: ButtonSize.Small, icon: Sign.Unit);
        room.mUnitFilterBg = Ui.IsOn(filter);
        room.GroupList = Ui.List(left, gap: 8);
        room.GroupTemplate = Group(room.GroupList);
        room.NoGroups = Ui.Text(room.GroupList.ViewArea!, "No friends like that.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject;
        var detail = Detail(Ui.Stack(Ui.Panel(room, Plate.Window, 24, 0), 10).Grow(1, 1), out var missions); // the plate stays when nobody is listed

        room.Detail = detail.GameObject;

        var (top, shown) = (room.Pins(), detail.Pins());
        room.Node<FlowNode_Startup>().Link(room.Node<FlowNode_ReqBondMission>()).Link("Success", top, BondTop.PIN_INPUT_INIT);
        top.Link([BondTop.PIN_OUTPUT_SELECT_GROUP, BondTop.PIN_OUTPUT_CYCLE_FINISH], shown, BondGroupDetail.PIN_INPUT_INIT);
        shown.Link(BondGroupDetail.PIN_OUTPUT_CYCLE_GROUP, top, BondTop.PIN_INPUT_CYCLE_GROUP);
        top.Link(BondTop.PIN_OUTPUT_TIPS_VERIFY, top, BondTop.PIN_INPUT_OPEN_GROUP);
        top.Link(BondTop.PIN_OUTPUT_OPEN_GROUP, room.Opener(Opened), "Create").Link("Destroyed", top, BondTop.PIN_INPUT_OPEN_GROUP);
        Guide.Lessons.AtBonds(top, BondTop.PIN_OUTPUT_OPEN_GROUP_FINISH, left);

        var narrowed = room.Node<FlowNode_OnToggleChange>(n => n.Target = room.mIsCanLvUpToggle);
        narrowed.Link("Enable", top, BondTop.PIN_INPUT_FILTER_CAN_LVUP_ON);
        narrowed.Link("Disable", top, BondTop.PIN_INPUT_FILTER_CAN_LVUP_OFF);
        filter.Heard(room, "BONDS_WHOSE").Link(room.Opener(Filter, "Chosen"), "Create").Link("Chosen", top, BondTop.PIN_INPUT_REFRESH);
        Members(top, BondTop.PIN_OUTPUT_TARGET_MEMBER, "Members");
        Members(shown, BondGroupDetail.PIN_OUTPUT_APPLICABLE_MEMBER, "Targets");
        room.Hearing(BondTop.MaterialQuestEvent).Link(room.Popup(Skips.WhereFound), "Create");

        var goals = missions.Heard(room, "BONDS_MISSIONS").Link(room.Opener(Missions, "Listed", "Wanted", "Taken"), "Create");
        goals.Link("Listed", shown, BondGroupDetail.PIN_INPUT_REFRESH);
        goals.Link("Wanted", room.Node<FlowNode_ReqBondMissionReceive>()).Link("Success", goals, "Taken");

        // What it takes, who stands in for whom, the choice of shards, and the agreement: each lies over the one before.
        var over = room.Message("sys.BOND_OVER");
        over.Link("Done", room.To(null));
        var cost = detail.mLevelUpBtn.Heard(room, "BONDS_CLOSER").Link(room.Opener(Cost, "Choose", "Convert", "Over"), "Create");
        var standIns = cost.Link("Convert", room.Opener(StandIns, "Agreed", "Over"), "Create");
        var choice = cost.Link("Choose", room.Opener(Choice, "Quest", "Chosen", "Over"), "Create");
        standIns.Link("Agreed", standIns, "Destroy");
        standIns.Link("Agreed", choice, "Create");
        choice.Link("Quest", cost, "Destroy");
        choice.Link("Quest", Outing.Gate(root, RestorePoints.Bond), "Create");
        var raised = choice.Link("Chosen", room.Opener(Agreement, "Agreed"), "Create").Link("Agreed", room.Node<FlowNode_ReqBondLevelUp>());
        foreach (var window in new[] { choice, cost }) raised.Link("Success", window, "Destroy");
        raised.Link("Success", top, BondTop.PIN_INPUT_REFRESH);
        raised.Link("Success", shown, BondGroupDetail.PIN_INPUT_REFRESH);
        raised.Link("Success", shown, BondGroupDetail.PIN_INPUT_LEVEL_UP_START);

        var anew = detail.mResetBtn.Heard(room, "BONDS_ANEW").Link(room.Opener(Anew, "Agreed", "Done", "Over"), "Create");
        var reset = anew.Link("Agreed", room.Node<FlowNode_ReqBondReset>());
        reset.Link("Success", top, BondTop.PIN_INPUT_REFRESH);
        reset.Link("Success", shown, BondGroupDetail.PIN_INPUT_REFRESH);
        reset.Link("Success", anew, "Done");
        foreach (var window in new[] { cost, standIns, choice, anew }) window.Link("Over", over);
        return root;

        void Members(FlowNode from, int pin, string whose)
        {
            var window = from.Link(pin, room.Opener(BondRoom.Members, whose), "Create");
            window.Link("Created", window, whose);
        }
    }

    [Tree(BondGroupReinforcementWindow.PATH)]
    private static GameObject Cost()
    {
        var cost = Popup<BondGroupReinforcementWindow>("Grow closer", out var window, 700);
        cost.Gains = Ui.Text(window, "", TextLook.Heading).Colored(Skin.Copper);
        cost.mItemIconObj = Row(window, isItem: true);
        cost.mContentTemplate = Row(Ui.List(window, gap: 8), 70, 48, isItem: true, pressed: true).Hidden();
        cost.mMaterialShortage = Ui.Text(window, "That is more than you have. Click a thing to see where it is found.", TextLook.Strong).Colored(Skin.Iron).GameObject;
        var footer = Ui.Footer(window);
        cost.mRequireGoldTxt = Price(Ui.Line(footer, 8));
        Ui.Space(footer);
        cost.mLevelUpBtn = UnitPages.Onward(footer, "Choose shards").WhyNot("sys.ITEM_NOT_ENOUGH");
        var pins = cost.Begins();
        pins.Link(BondGroupReinforcementWindow.PIN_OUTPUT_CONVERT_PIECE, cost.Exit("Convert"));
        pins.Link(BondGroupReinforcementWindow.PIN_OUTPUT_GOTO_LEVELUP, cost.Exit("Choose"));
        pins.Link(BondGroupReinforcementWindow.PIN_OUTPUT_ERROR_GO_HOME, cost.Exit("Over"));
        return cost.GameObject;
    }

    [Tree(BondItemSelectWindow.PATH)]
    private static GameObject Choice()
    {
        var choice = Popup<BondItemSelectWindow>("Whose shards?", out var window, 1140);
        choice.Gains = Ui.Text(window, "", TextLook.Heading).Colored(Skin.Copper);
        var columns = Ui.Columns(window, 720, 330);
        choice.mUnitTemplete = Friend(Ui.Line(columns[0], 10));
        choice.mItemTemplete = GrowthParts.Choice(Ui.List(columns[0], gap: 8), 240, ticked: true, pressed: true);
        choice.ItemIcon = Row(Ui.Stack(columns[1], 8), 92, 54, isItem: true).Hidden();
        (choice.QuestTitle, choice.Quests) = LimitWindows.Sources(columns[1]);
        var pins = choice.Begins();
        var footer = Ui.Footer(window);
        choice.UseClearButton = Ui.Button(footer, "Clear").Leads(pins, BondItemSelectWindow.PIN_INPUT_CLEAR);
        choice.UseMaxButton = Ui.Button(footer, "Fill up", ButtonKind.Cobalt).WhyNot("Tick what you would give.").Leads(pins, BondItemSelectWindow.PIN_INPUT_MAX);
        choice.HaveItemCautionText = Ui.Text(footer, "", TextLook.Strong).Grow().Colored(Skin.Iron);
        (choice.Cost = Price(Ui.Line(footer, 8))).Wrap = false;
        choice.OkButton = UnitPages.Onward(footer, "Grow closer").Named("Decide").Leads(pins, BondItemSelectWindow.PIN_INPUT_OK);
        pins.Link(BondItemSelectWindow.PIN_OUT_QUEST, choice.Exit("Quest"));
        pins.Link(BondItemSelectWindow.PIN_OUTPUT_OK, choice.Exit("Chosen"));
        pins.Link(BondItemSelectWindow.PIN_OUTPUT_ERROR_GO_HOME, choice.Exit("Over"));
        return choice.GameObject;
    }

    private static BondSelectUnitData Friend(EngineObject line)
    {
        var tile = Counted(Tile(line, 60, 108));
        var friend = tile.GameObject.Add<BondSelectUnitData>().Hidden();
        (friend.mItem, friend.mButton, friend.mItemsSelect) = (tile, tile.Button!, Chosen(tile));
        friend.mItemsSelect.Get<Image>()!.RaycastTarget = false;
        friend.mItemsCheck = Ui.Icon(tile, Sign.Check, 24).Place(Align.UpperRight, -2, -2, 24, 24).Colored(Skin.Copper).GameObject;
        return friend;
    }

    [Tree(BondUnitFilterWindow.PATH)]
    private static GameObject Filter()
    {
        var filter = Popup<BondUnitFilterWindow>("Whose friends?", out var window, 820);
        filter.mToggleElements = Ui.Tabs(window, "All", "Fire", "Water", "Wind", "Thunder", "Shine", "Dark");
        var plate = Ui.Panel(Ui.List(window, 6, new(114, 138), 8), Plate.Card, 0);
        var unit = filter.mUnitTemplete = plate.GameObject.Add<BondFilterContentNode>().Hidden();
        unit.mSelectObj = Ui.Panel(plate, Plate.Row_Chosen, 0).Cover().GameObject;
        UnitParts.Face(plate, 88).Place(Align.UpperCenter, 0, -12, 88, 88);
        unit.mUnitName = Ui.Text(plate, "", TextLook.Strong, Align.MiddleCenter).Place(Align.LowerCenter, 0, 12, 110, 24);
        unit.Button = Ui.Press(plate);
        var footer = Ui.Footer(window);
        filter.mFilterHaveUnitCheck = Ui.Toggle(footer, "Only my crew");
        Ui.Space(footer);
        filter.ClearButton = Ui.Button(footer, "Anybody’s");
        filter.Begins().Link(BondUnitFilterWindow.PIN_OUTPUT_CLOSE, filter.Exit("Chosen"));
        return filter.GameObject;
    }

    [Tree(BondItemSelectWindowConfirm.PATH)]
    private static GameObject Agreement()
    {
        var agreement = LimitWindows.Confirm<BondItemSelectWindowConfirm>("Give all this?", "Give it").Get<BondItemSelectWindowConfirm>()!;
        agreement.Begins().Link(BondItemSelectWindowConfirm.PIN_OUTPUT_OK, agreement.Exit("Agreed"));
        return agreement.GameObject;
    }

    [Tree(BondConvertPieceWindow.PATH)]
    private static GameObject StandIns()
    {
        var convert = Popup<BondConvertPieceWindow>("Some shards are short", out var window, 700);
        Ui.Text(window, "These can stand in for them.", TextLook.Secondary);
        convert.mContentTemplate = GearWindows.Converted(window);
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Named("Go on").Size(width: 220).Agrees(convert);
        convert.Begins().Link(BondConvertPieceWindow.PIN_OUTPUT_ERROR_GO_HOME, convert.Exit("Over"));
        return convert.GameObject;
    }

    [Tree(BondResetWindow.PATH)]
    private static GameObject Anew()
    {
        var reset = Popup<BondResetWindow>("Begin anew", out var window, 700);
        var asked = Ui.Stack(window, 12);
        reset.mConfirmRoot = asked.GameObject;
        reset.mItemIconObj = Row(asked, isItem: true);
        var count = Ui.Line(asked, 8);
        Ui.Text(count, "You have").Grow();
        reset.mItemPosses = Ui.Text(count, "", TextLook.Number);
        Ui.Icon(count, Sign.Next, 18);
        reset.mItemTotal = Ui.Text(count, "", TextLook.Number);
        reset.mItemCountRoot = count.GameObject;
        reset.mItemShortageRoot = Ui.Text(asked, "", TextLook.Strong).Colored(Skin.Iron);
        reset.mResetConfirmText = Ui.Text(asked, "", TextLook.Heading, Align.MiddleCenter);
        reset.OkButton = Ui.Button(Ui.Footer(asked), "Begin anew", ButtonKind.Yolk).Named("OK").Size(width: 220).WhyNot("It takes more than you have.").Agrees(reset);

        var done = Ui.Stack(window, 12).Hidden();
        reset.mResetResultRoot = done.GameObject;
        reset.mResetDialogText = Ui.Text(done, "", TextLook.Heading, Align.MiddleCenter);
        Ui.Text(done, "Back in the bag", TextLook.Secondary, Align.MiddleCenter);
        reset.mContentTemplate = Results.Items(done);
        reset.CloseButtons = [.. reset.CloseButtons, Ui.Button(Ui.Footer(done), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220)];

        var pins = reset.Begins();
        pins.Link(BondResetWindow.PIN_OUTPUT_ERROR_GO_HOME, reset.Exit("Over"));
        reset.Entry("Done").Link(pins, BondResetWindow.PIN_INPUT_RETURN_DECIDE);
        return reset.GameObject;
    }

    [Tree(BondGroupDirectingEffect.PATH)]
    private static GameObject Opened()
    {
        var opened = Results.Lit<BondGroupDirectingEffect>("Old friends", out var window);
        opened.Name = Ui.Text(window, "", TextLook.Title);
        opened.mGroupImg = Ui.Picture(window).Size(560, 230);
        Ui.Text(window, "With one of them behind all doors, they can grow closer.", TextLook.Secondary);
        opened.Begins();
        return Understood(opened);
    }

    [Tree(BondSelectMissionWindow.PATH)]
    private static GameObject Missions()
    {
        var missions = Popup<BondSelectMissionWindow>("Missions", out var window, 820);
        var list = Ui.List(window, gap: 8);
        var row = missions.MissionTemplate = Ui.Row<BondMissionContentNode>(list, 84).Hidden();
        row.mMissionTitle = Ui.Text(row, "", TextLook.Strong).Share();
        row.mRewardIconTemplete = Kit.Things.Gift(Ui.Line(row, 6), 64).Hidden();
        row.mBadgeObj = Ui.Icon(row, Sign.Check, 30).Colored(Skin.Copper).GameObject;
        row.mReceiveBtn = Ui.Button(row, "Collect", ButtonKind.Yolk).Size(width: 130).WhyNot("Not earned yet, or taken already.");
        missions.Nothing = Ui.Text(list.ViewArea!, "These friends have set themselves no goals.", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;
        var pins = missions.Begins();
        missions.Entry("Taken").Link(pins, BondSelectMissionWindow.PIN_INPUT_INIT);
        pins.Link(BondSelectMissionWindow.PIN_INPUT_REFRESH_FIN, missions.Exit("Listed"));
        pins.Link(BondSelectMissionWindow.PIN_INPUT_REQ_REWARD_RECEIVE, missions.Exit("Wanted"));
        return missions.GameObject;
    }

    [Tree(BondGroupDetail.RaisedPath)]
    private static GameObject Raised()
    {
        var raised = Results.Banner<BondRaised>("Closer than ever!");
        raised.Learned = Results.Lesson(raised.Window);
        raised.Learned.GameObject.SetActive(true);
        Kind(raised.Learned.Amount!.Transform.Parent!);
        return Understood(raised);
    }

    /// <summary>The sign of what a level is: an action, a support, a reaction, or something of its own.</summary>
    private static void Kind(EngineObject line)
    {
        var sign = Ui.Icon<ImageArray>(line, Sign.Spark, 26).Named("Kind").Shows(ParameterTypes.ABILITY_SLOT, index: 1);
        sign.Images = [.. new[] { Sign.Sword, Sign.Spark, Sign.Shield, Sign.Star, Sign.Sword, Sign.Spark, Sign.Shield }.Select(Skin.Of)];
        sign.Transform.SiblingIndex = 0;
    }

    private static BondContentNode Group(EngineObject list)
    {
        var group = Ui.Row<BondContentNode>(list, 118).Hidden();
        var chosen = Ui.Panel(group, Plate.Row_Chosen, 0).Cover();
        (chosen.Transform.SiblingIndex, group.Selected) = (0, chosen.GameObject);
        var picture = Ui.Image(group).Named("Banner").Cover(6, 6, 6, 9);
        group.Banner = picture;
        Ground.SetDark(picture, true);
        group.mLockBanner = Ui.Icon(picture, Sign.Lock, 24).Place(Align.LowerLeft, 14, 10, 24, 24).GameObject;
        var words = Ui.Stack(picture, 2).Place(Align.MiddleLeft, 16, 0, 170, 84);
        group.Name = Ui.Text(words, "", TextLook.Heading);
        group.Name.Fits(group.Name.Size, smallest: 15);
        group.Name.Wrap = false;
        group.GroupName = Ui.Text(words, "", TextLook.Small);
        group.mLevelTxt = Ui.Text(words, "", TextLook.Strong);
        group.Grows = Ui.Tag(group, Align.UpperRight, -6, -6, look: TagLook.Good, sign: Sign.Up).Hidden().GameObject; // within the row, which the list cuts off
        group.mBadgeIcon = Ui.Tag(group, Align.UpperRight, -6, -6, "New", TagLook.Yolk).Hidden().GameObject;
        group.mSelectGroupBtn = Ui.Press(group);
        return group;
    }

    private static BondMember Member(EngineObject line)
    {
        var face = UnitParts.Face(line, 88);
        var member = face.GameObject.Add<BondMember>().Hidden();
        member.Absent = Ui.Image(face, Things.Grounds[0]).Cover().Colored(Skin.Ink with { A = 0.6f }).GameObject;
        member.Opener = Ui.Icon(face, Sign.Check, 26).Place(Align.UpperRight, 4, 4, 26, 26).Colored(Skin.Copper).GameObject;
        return member;
    }

    [Tree(BondMemberWindow.PATH)]
    private static GameObject Members()
    {
        var members = Popup<BondMemberWindow>("Members", out var window, 640);
        members.mPopupTitleTxt = Artifacts.GearParts.TitleOf(window);
        members.mGroupName = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter);
        members.mBuffArea = Row(window, 62, 0);
        Kind(members.mBuffArea);
        members.mBuffArea.Mark = Ui.Icon(members.mBuffArea, Sign.Check).Colored(Skin.Copper).GameObject;
        members.mContentTemplate = Member(Ui.Line(window, 10, Align.MiddleCenter).Size(height: 92));
        members.mNotifyText = Ui.Text(window, "", TextLook.Secondary, Align.MiddleCenter);
        members.Entry("Members").Link(members.Pins(), BondMemberWindow.PIN_INPUT_GROUP_MEMBER);
        members.Entry("Targets").Link(members.Pins(), BondMemberWindow.PIN_INPUT_BUFF_TARGET);
        return members.GameObject;
    }

    private static GrowthRow Counted(GrowthRow row)
    {
        (row.EnoughColor, row.ShortColor) = (Skin.Ink, Skin.Iron);
        return row;
    }

    private static BondGroupDetail Detail(Component panel, out VIDA_Button missions)
    {
        var detail = panel.GameObject.Add<BondGroupDetail>();
        var head = Ui.Line(panel);
        detail.mGroupBonusTxt = Ui.Text(head, "", TextLook.Title).Grow();
        detail.mLCycleGroupBtn = Ui.Button(head, "", icon: Sign.Back).Named("Friends before").Size(52);
        detail.mRCycleGroupBtn = Ui.Button(head, "", icon: Sign.Next).Named("Friends after").Size(52);
        missions = Ui.Button(head, "Missions", icon: Sign.Mission);
        detail.MissionBadge = Ui.Waits(missions);
        detail.Closed = Ui.Text(panel, "", TextLook.Strong).Colored(Skin.Iron);
        var friends = Ui.Line(panel, 10, Align.UpperLeft).Size(height: 120);
        detail.MemberTemplate = Member(Ui.Line(friends, 10, Align.UpperLeft).Grow());
        detail.mGroupImg = Ui.Picture(friends).Size(252, 104);
        var shards = detail.MemberTemplate.Shards = Counted(Ui.Image(detail.MemberTemplate, Color.Clear).Place(Align.LowerCenter, 0, -28, 96, 26).GameObject.Add<GrowthRow>());
        shards.Icon = Ui.Picture(shards).Place(Align.MiddleLeft, 4, 0, 24, 24);
        (shards.Amount = Ui.Text(shards, "", TextLook.Strong, Align.MiddleCenter).Cover(28, 0, 0, 0)).Wrap = false;
        detail.MemberTemplate.Button = Ui.Press(detail.MemberTemplate);
        shards.Button = Ui.Press(shards);
        var level = detail.mBuffTemplate = Row(Ui.List(panel, gap: 6), 60, 0, pressed: true).Hidden();
        Kind(level);
        level.Mark = Ui.Icon(level, Sign.Check).Colored(Skin.Copper).GameObject;
        var footer = Ui.Footer(panel);
        detail.mResetBtn = Ui.Button(footer, "Begin anew");
        Ui.Space(footer);
        detail.mCompleteMessage = Ui.Text(footer, "They could not be closer.", TextLook.Strong).Colored(Skin.Copper).GameObject;
        detail.mItemTemplate = Counted(Tile(Ui.Line(footer, 6), 50, 84)).Hidden();
        detail.mNeedGoldTxt = Price(Ui.Line(footer, 8));
        detail.mLevelUpBtn = UnitPages.Onward(footer, "Grow closer").WhyNot("They can’t grow closer yet: somebody is missing, or it is the top.");
        detail.mLevelUpBtnEffect = Ui.Grows(detail.mLevelUpBtn);
        return detail;
    }
}
