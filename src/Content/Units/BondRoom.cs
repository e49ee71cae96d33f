using Content.Home;
using Content.Kit;
using Content.Screens;
using static Content.Units.GrowthParts;

namespace Content.Units;

/// <summary>The room of bonds, where friends grow together.</summary>
internal static class BondRoom
{
    public const string Name = "Bonds";

    private const string Prepare = "BONDS_PREPARE";

    public static void MarkDoor(VIDA_Button door) => door.GameObject.Add<BondHomeInformChecker>().Badge = Ui.Waits(door);

    [Scene(Name)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Name);
        var room = Ui.Screen<BondTop>("BondTop");
        room.Transform.SetParent(root.Transform, false);
        Ui.Header(room, "Bonds", Rooms.Return);
        Values.Purse(room);
        var left = Ui.Panel(room, Plate.Window, 20).Size(width: 470);
        var narrowing = Ui.Line(left).Size(height: 50);
        room.mIsCanLvUpToggle = Ui.Toggle(narrowing, "Only who can grow closer").Named("Ready");
        Ui.Space(narrowing);
        room.FilterButton = Ui.Button(narrowing, "Whose?", size: ButtonSize.Small, icon: Sign.Unit);
        room.mUnitFilterBg = Ui.IsOn(room.FilterButton);
        var list = Ui.List(left, gap: 8);
        room.GroupTemplate = Group(list);
        room.NoGroups = Ui.Text(list.ViewArea!, "No friends like that.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject;
        room.Detail = Detail(Ui.Panel(room, Plate.Window, 24, 10));

        var pins = room.Pins();
        room.Node<FlowNode_Startup>().Link(room.Node<FlowNode_ReqBondMission>()).Link("Success", pins, BondTop.PIN_INPUT_INIT);
        Asks<FlowNode_ReqBondLevelUp>(BondTop.PIN_OUTPUT_RAISE, BondTop.PIN_INPUT_RAISED);
        Asks<FlowNode_ReqBondReset>(BondTop.PIN_OUTPUT_RESET, BondTop.PIN_INPUT_RESET);
        Asks<FlowNode_ReqBondMissionReceive>(BondTop.PIN_OUTPUT_PAY, BondTop.PIN_INPUT_PAID);
        root.Node<FlowNode_GlobalEvent>(static n => n.EventName = Prepare).Link(Outings.Outing.Gate(root, RestorePoints.Bond), "Create");
        return root;

        void Asks<T>(int wish, int done) where T : FlowNode, new() => pins.Link(wish, room.Node<T>()).Link("Success", pins, done);
    }

    [Tree(BondItemSelectWindow.PATH)]
    private static GameObject Choice()
    {
        var choice = Popup<BondItemSelectWindow>("Grow closer", out var window, 1140);
        choice.Gains = Ui.Text(window, "", TextLook.Heading).Colored(Skin.Copper);
        var columns = Ui.Columns(window, 720, 330);
        choice.PieceTemplate = GrowthParts.Choice(Ui.List(columns[0], gap: 8), 240, ticked: true, pressed: true);
        choice.ItemTemplate = Row(Ui.Stack(columns[1], 8), 76, 54, isItem: true).Hidden();
        (choice.QuestTitle, choice.Quests) = LimitWindows.Sources(columns[1]);
        choice.Pins().Raises(BondItemSelectWindow.PIN_OUT_QUEST, Prepare);
        var footer = Ui.Footer(window);
        (choice.UseClearButton, choice.UseMaxButton) = (Ui.Button(footer, "Clear"), Ui.Button(footer, "Fill up", ButtonKind.Cobalt));
        choice.HelpText = Ui.Text(footer, "", TextLook.Strong).Grow().Colored(Skin.Iron);
        choice.Cost = Price(Ui.Line(footer, 8));
        choice.OkButton = UnitPages.Onward(footer, "Grow closer").Named("Decide");
        return choice.GameObject;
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
        filter.ClearButton = Ui.Button(footer, "Everybody");
        return filter.GameObject;
    }

    [Tree(BondItemSelectWindowConfirm.PATH)]
    private static GameObject Agreement() => LimitWindows.Confirm<BondItemSelectWindowConfirm>("Give all this?", "Give it");

    [Tree(BondConvertPieceWindow.PATH)]
    private static GameObject StandIns()
    {
        var convert = Popup<BondConvertPieceWindow>("Some shards are short", out var window, 700);
        Ui.Text(window, "These stand in for them.", TextLook.Secondary);
        convert.mContentTemplate = GearWindows.Converted(window);
        convert.OkButton = Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Named("Go on").Size(width: 220);
        return convert.GameObject;
    }

    [Tree(BondResetWindow.PATH)]
    private static GameObject Anew()
    {
        var reset = Popup<BondResetWindow>("Begin anew", out var window, 700);
        reset.mItemIconObj = Row(window, isItem: true);
        var count = Ui.Line(window, 8);
        Ui.Text(count, "You have").Grow();
        reset.mItemPosses = Ui.Text(count, "", TextLook.Number);
        Ui.Icon(count, Sign.Next, 18);
        reset.mItemTotal = Ui.Text(count, "", TextLook.Number);
        reset.mItemCountRoot = count.GameObject;
        reset.mItemShortageRoot = Ui.Text(window, "", TextLook.Strong).Colored(Skin.Iron);
        reset.mResetConfirmText = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter);
        reset.OkButton = Ui.Button(Ui.Footer(window), "Begin anew", ButtonKind.Yolk).Named("OK").Size(width: 220).WhyNot("It takes more than you have.");
        return reset.GameObject;
    }

    [Tree(BondGroupDirectingEffect.PATH)]
    private static GameObject Opened()
    {
        var opened = Results.Lit<BondGroupDirectingEffect>("Old friends", out var window);
        opened.Name = Ui.Text(window, "", TextLook.Title);
        opened.MemberTemplate = UnitParts.Face(Ui.Line(window, 10).Size(height: 92), 88).Hidden();
        Ui.Text(window, "With one of them behind all doors, they can grow closer.", TextLook.Secondary);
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
        row.mReceiveBtn = Ui.Button(row, "Take", ButtonKind.Yolk).Size(width: 130).WhyNot("Not earned yet, or taken already.");
        missions.Nothing = Ui.Text(list.ViewArea!, "These friends have set themselves no goals.", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;
        return missions.GameObject;
    }

    [Tree(BondTop.ReturnedPath)]
    private static GameObject Returned()
    {
        var returned = Popup<ItemStacksWindow>("Back in the bag", out var window, 700, closable: false);
        returned.ItemTemplate = Results.Items(window);
        return Understood(returned);
    }

    [Tree(BondTop.RaisedPath)]
    private static GameObject Raised() => Results.WithGains(Results.Banner("Closer than ever!"));

    private static BondContentNode Group(EngineObject list)
    {
        var group = Ui.Row<BondContentNode>(list, 118).Hidden();
        var chosen = Ui.Panel(group, Plate.Row_Chosen, 0).Cover();
        (chosen.Transform.SiblingIndex, group.Selected) = (0, chosen.GameObject);
        var words = Ui.Stack(group, 2).Share();
        group.Name = Ui.Text(words, "", TextLook.Heading);
        group.GroupName = Ui.Text(words, "", TextLook.Small);
        group.MemberTemplate = UnitParts.Face(Ui.Line(words, 4).Size(height: 46), 44).Hidden();
        group.mLevelTxt = Ui.Text(group, "", TextLook.Name);
        group.mLockBanner = Ui.Icon(group, Sign.Lock, 26).Colored(Skin.Slate).GameObject;
        group.mBadgeIcon = Ui.Grows(group);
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
        members.mPopupTitleTxt = Gear.GearParts.TitleOf(window);
        members.mGroupName = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter);
        members.mBuffArea = Row(window, 62, 0);
        members.mBuffArea.Mark = Ui.Icon(members.mBuffArea, Sign.Check).Colored(Skin.Copper).GameObject;
        members.mContentTemplate = Member(Ui.Line(window, 10, Align.MiddleCenter).Size(height: 92));
        members.mNotifyText = Ui.Text(window, "", TextLook.Secondary, Align.MiddleCenter);
        return members.GameObject;
    }

    private static GrowthRow Counted(GrowthRow row)
    {
        (row.EnoughColor, row.ShortColor) = (Skin.Ink, Skin.Iron);
        return row;
    }

    private static BondGroupDetail Detail(Component panel)
    {
        var detail = panel.GameObject.Add<BondGroupDetail>();
        var head = Ui.Line(panel);
        detail.mGroupBonusTxt = Ui.Text(head, "", TextLook.Title).Grow();
        detail.MissionBtn = Ui.Button(head, "Missions", icon: Sign.Mission);
        detail.MissionBadge = Ui.Waits(detail.MissionBtn);
        detail.Closed = Ui.Text(panel, "", TextLook.Strong).Colored(Skin.Iron);
        detail.MemberTemplate = Member(Ui.Line(panel, 10, Align.UpperLeft).Size(height: 120));
        var shards = detail.MemberTemplate.Shards = Counted(Ui.Image(detail.MemberTemplate, Color.Clear).Place(Align.LowerCenter, 0, -28, 96, 26).GameObject.Add<GrowthRow>());
        shards.Icon = Ui.Picture(shards).Place(Align.MiddleLeft, 4, 0, 24, 24);
        (shards.Amount = Ui.Text(shards, "", TextLook.Strong, Align.MiddleCenter).Cover(28, 0, 0, 0)).Wrap = false;
        detail.MemberTemplate.Button = Ui.Press(detail.MemberTemplate);
        var level = detail.mBuffTemplate = Row(Ui.List(panel, gap: 6), 60, 0, pressed: true).Hidden();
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
