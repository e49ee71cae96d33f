using Content.Home;
using Content.Kit;
using Content.Tool;
using static Content.Arena.Stands;
using static VIDA.ArenaWindow;

namespace Content.Arena;

/// <summary>The arena: the player's two parties at the left; at the right the ladder's steward, or those who can be challenged.</summary>
internal static class ArenaRoom
{
    public const string Name = "Arena";
    private const int Challenges = 5;

    [Scene(Name)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Name);
        var arena = Room<ArenaWindow>(root, Name);
        Own(arena, Ui.Panel(arena, Plate.Window, 24).Size(width: 480));
        var right = Ui.Stack(Ui.Panel(arena, Plate.Window, 24)).Grow(1, 1);
        Status(arena, Ui.Stack(right, 14).Named("Status").Cover());
        Opponents(arena, Ui.Stack(right, 10).Named("Opponents").Cover());
        Ready(arena);
        Graph(arena);
        return root;
    }

    private static void Graph(ArenaWindow arena)
    {
        var pins = arena.Pins();
        var ladder = arena.Node<FlowNode_ReqColo>();
        ladder.Link("Success", pins, PINID_REFRESH_ENEMYLIST);
        ladder.Link("Success", pins, PINID_REFRESH_PARTY);
        ladder.Link("Success", arena.Updates(), "Update");
        arena.Local("REFRESH_ARENA_INFO").Link(ladder);

        // Yesterday's pay comes first.
        var award = arena.Node<FlowNode_ReqColoReward>();
        arena.AtDressedStart(award).Link("Success", ladder);
        var (forRank, forDefence) = (If(FlowNode_Condition.Conditions.SHOW_ARENA_REWARD_RANKING), If(FlowNode_Condition.Conditions.SHOW_ARENA_REWARD_DEFENSE));
        var forget = arena.Node<FlowNode_ResetArenaReward>();
        ladder.Link("Success", forRank).Link("Yes", arena.Popup(ArenaWindows.RankAward), "Create").Link("Destroyed", forDefence);
        forRank.Link("No", forDefence).Link("Yes", arena.Popup(ArenaWindows.DefenceAward), "Create").Link("Destroyed", forget);
        forDefence.Link("No", forget);

        foreach (var (pin, type) in new[] { (PINID_RESET_COOLDOWN, ColoResetTypes.cooldown), (PINID_RESET_TICKETS, ColoResetTypes.colocost) })
            pins.Link(pin, arena.Node<FlowNode_ReqColoReset>(n => n.ResetType = type)).Link("Success", ladder);
        pins.Link(PINID_OPEN_IAPWINDOW, arena.Popup(Store.GemShop.Screen), "Create");
        arena.Event("ARENA_FIGHT").Link(pins, PINID_BATTLE_START_CONFIRM);
        pins.Link(PINID_BATTLE_START_OK, arena.Start(RestorePoints.Arena), "Load");

        FlowNode_Condition If(FlowNode_Condition.Conditions condition) => arena.Node<FlowNode_Condition>(n => n.Condition = condition);
    }

    private static void Own(ArenaWindow arena, Image panel)
    {
        var standing = Ui.Line(panel);
        var who = Ui.Stack(standing);
        Ui.Value(who, ParameterTypes.GLOBAL_PLAYER_NAME, TextLook.Name);
        arena.LastBattleAtText = Ui.Text(who, "", TextLook.Small);
        Ui.Word(standing, "Place", TextLook.Secondary);
        Ui.Word(standing, "", TextLook.KeyNumber).Shows(ParameterTypes.GLOBAL_PLAYER_ARENARANK);

        var day = Ui.Line(Ui.Panel(panel, Plate.Inset, 12).Size(height: 60), 10).Grow(1, 1);
        Ui.Text(day, "Challenges", TextLook.Strong).Grow().Wrap = false;
        arena.BpHolder = Marks(day, Challenges);
        var rest = Ui.Button(day, "", ButtonKind.Cobalt, ButtonSize.Small).Named("Rest").Size(width: 130).Click(arena.OnResetCooldown);
        rest.InChildren<Label>()!.Shows(ParameterTypes.GLOBAL_PLAYER_ARENACOOLDOWNTIME);
        arena.CooldownTimer = rest.GameObject;
        arena.OutOfChallenges = Ui.Button(day, "More", ButtonKind.Cobalt, ButtonSize.Small).Click(arena.OnResetChallengeTickets).GameObject;

        var decks = Ui.Stack(panel).Grow(1, 1);
        var attack = Deck(arena, decks, "Attack party", PartyWindow2.EditPartyTypes.Arena, "Defence");
        arena.AttackDeckWindow = attack.Page;
        arena.PartyInfo = attack.Page;
        arena.PartyUnitSlots = attack.Slots;
        arena.PartyUnitSameObject = attack.Twins;
        arena.PartyUnitLeader = attack.Slots[0];
        arena.AtkTotalCombatPowerText = attack.Power;
        arena.DeckNextButton = attack.Other;
        arena.ChangeLeaderSkillButton_Atk = attack.Lead;
        arena.AttackLacksCard = attack.LacksCard;
        var defence = Deck(arena, decks, "Defence party", PartyWindow2.EditPartyTypes.ArenaDef, "Attack");
        arena.DefenseDeckWindow = defence.Page;
        arena.DefensePartyInfo = defence.Page;
        arena.DefenseUnitSlots = defence.Slots;
        arena.DefenseUnitSameObject = defence.Twins;
        arena.DefenseUnitLeader = defence.Slots[0];
        arena.DefTotalCombatPowerText = defence.Power;
        arena.DeckPrevButton = defence.Other;
        arena.ChangeLeaderSkillButton_Def = defence.Lead;
        arena.DefenceLacksCard = defence.LacksCard;
    }

    private static (GameObject Page, GameObject[] Slots, GameObject[] Twins, Label Power, Button Other, Button Lead, GameObject LacksCard) Deck(
        ArenaWindow arena, EngineObject decks, string title, PartyWindow2.EditPartyTypes type, string other)
    {
        var page = Ui.Stack(decks, 14).Named(type.ToString()).Cover();
        var head = Ui.Line(page);
        Ui.Text(head, title, TextLook.Heading).Grow();
        var power = Power(head);
        var line = Ui.Line(page, 12);
        MemberTile[] slots = [.. Enumerable.Range(0, 3).Select(_ => Figure(line, 136))];
        var skill = Ui.Line(page, 8).Grow(1, 1);
        Ui.Value(skill, ParameterTypes.PARTY_LEADERSKILLDESC, TextLook.Secondary).Grow(1, 1);
        var lead = Cards.PartyCards.OtherLead(skill, arena, "ARENA_LEAD_" + type, PINID_REFRESH_PARTY);
        var buttons = Ui.Line(page);
        var party = arena.Forms(ArenaWindows.Party, type);
        party.Link("Destroyed", arena.Pins(), PINID_REFRESH_PARTY);
        arena.Event("ARENA_FORM_" + type).Link(party, "Create");
        var lacksCard = Ui.Grows(Ui.Button(buttons, "Change", icon: Sign.Party).Grow().Click("ARENA_FORM_" + type), Sign.Plus);
        return (page.GameObject, [.. slots.Select(static slot => slot.GameObject)], [.. slots.Select(static slot => Ui.Tag(slot, Align.UpperCenter, 0, 12, "Twice", TagLook.Danger).Hidden().GameObject)],
            power, Ui.Button(buttons, other, ButtonKind.Cobalt, icon: Sign.Swap).Grow(), lead, lacksCard);
    }

    private static void Status(ArenaWindow arena, Component page)
    {
        arena.PlayerStatusWindow = page.GameObject;
        var scene = Scenery(page, 210);
        arena.GoMapInfo = scene.GameObject;
        Ui.Text(scene, "Today’s ground", TextLook.Secondary);
        Ui.Value(scene, ParameterTypes.QUEST_NAME, TextLook.Title);
        Ui.Value(scene, ParameterTypes.QUEST_DESCRIPTION);
        arena.GoMapInfoEndAt = (arena.TextMapInfoEndAt = Ui.Text(scene, "", TextLook.Strong)).GameObject;

        Harken(page, 128, "THREE A SIDE, AND THEY FIGHT BY THEMSELVES. BEAT SOMEBODY ABOVE YOU AND YOU SWAP PLACES. I PAY EVERY MORNING.").Grow(1, 1);

        var ways = Ui.Line(page);
        Way(ways, "Ladder", Sign.Crown, arena.Popup(ArenaWindows.Ladder));
        arena.HistoryObject = Ref.To<GameObject>(ArenaWindows.HistoryPath);
        Ui.Button(ways, "History", icon: Sign.Book).Grow().Click(arena.OnHistoryDisp);
        Way(ways, "Rewards", Sign.Gift, arena.Popup(ArenaWindows.Rewards));
        Shop(ways, arena, EShopType.Arena);
        Events.SagaRooms.Help(ways, arena.GameObject).Size(width: 112); // else its word would get smaller than the others’
        arena.MatchingButton = Ui.Button(page, "Find an opponent", ButtonKind.Yolk, ButtonSize.Main, Sign.Sword).Grow();
    }

    private static void Opponents(ArenaWindow arena, Component page)
    {
        arena.EnemyListWindow = page.GameObject;
        var head = Ui.Line(page);
        Ui.Text(head, "Choose an opponent", TextLook.Name).Grow();
        arena.MatchingCloseButton = Ui.Button(head, "", icon: Sign.X).Named("CloseOpponents").GoesBack();
        var list = Ui.List(page, out arena.EnemyPlayerList, gap: 10);
        var row = Ui.Row<ListItemEvents>(list, 90).Named("Opponent");
        ArenaWindows.Player(row, 66);
        Ui.Press(row).Click(row.Select);
        Ui.Tag(row, Align.LowerLeft, 190, 4, "Within reach", TagLook.Yolk).Named(ReachSign).Hidden();
        Ui.Button(row, "", icon: Sign.Eye).Named("Look").Click(row.OpenDetail);
        (arena.EnemyPlayerItem, arena.EnemyPlayerDetail) = (row, Ref.To<GameObject>(ArenaWindows.PlayerPath));
    }

    private static void Ready(ArenaWindow arena)
    {
        var window = Ui.Window("Ready", WindowSize.Large);
        window.SetParent(arena.Transform, keepWorld: false);
        Ui.Header(window, "The challenge");
        arena.BattlePreWindow = window.GameObject;
        var sides = Ui.Line(window, 16, Align.MiddleCenter).Grow(1, 1);

        var own = Side(sides, ParameterTypes.GLOBAL_PLAYER_NAME, ParameterTypes.GLOBAL_PLAYER_ARENARANK, ParameterTypes.PARTY_LEADERSKILLDESC, rivals: false);
        (arena.VsPartyInfo, arena.VsUnitSlots, arena.ReadyPlayerTotalCombatPowerText) = own;
        Ui.Text(sides, "vs", TextLook.KeyNumber, Align.MiddleCenter).Size(64).Color = Skin.Iron;
        var other = Side(sides, ParameterTypes.ARENAPLAYER_NAME, ParameterTypes.ARENAPLAYER_RANK, ParameterTypes.ARENAPLAYER_LEADERSKILLDESC, rivals: true);
        arena.VsEnemyPartyInfo = other.Panel;
        other.Power.Shows(ParameterTypes.COMBATPOWER_VALUE);

        var footer = Ui.Footer(window);
        arena.BattleBackButton = Ui.Button(footer, "Not yet").Size(200).GoesBack();
        Ui.Button(footer, "Fight!", ButtonKind.Yolk, ButtonSize.Main).Size(300).Click("ARENA_FIGHT");
    }

    private static (GameObject Panel, GameObject?[] Slots, Label Power) Side(EngineObject sides, ParameterTypes name, ParameterTypes rank, ParameterTypes skill, bool rivals)
    {
        var side = Ui.Stack(sides, 14).Size(width: 468);
        var head = Ui.Line(side);
        Ui.Value(head, name, TextLook.Title).Grow();
        Ui.Word(head, "Place", TextLook.Secondary);
        Ui.Word(head, "", TextLook.Title).Shows(rank);
        var line = Ui.Line(side, 12);
        GameObject?[] slots = [.. Enumerable.Range(0, 3).Select(i => Figure(line, 148, rivals ? i : -1).GameObject)];
        var foot = Ui.Line(side).Size(height: 48);
        Ui.Value(foot, skill, TextLook.Secondary).Grow();
        return (side.GameObject, slots, Power(foot));
    }
}
