using Content.Arena;
using Content.Kit;
using Content.Parties;

namespace Content.Guilds;

// Parties for an attack or a guard, and those that are kept ready.
internal static partial class WarRoom
{
    [Tree("UI/GuildWar/Party")]
    private static GameObject Crew()
    {
        var window = Party.Build<GvGPartyWindow>("WarParty");
        window.Transform.Find("LeaderSkill/Items")!.Hidden();
        Party.NoFoes(window);
        window.QuestInfoButton!.Hidden();
        window.Ground = Party.ShowGround(window, 3).GameObject;
        window.NodeNameText = Ui.Text(window.QuestInfo!, "", TextLook.Title);
        (window.NodeNameText.Wrap, window.NodeNameText.Transform.SiblingIndex) = (false, 0);
        window.GoText = Array.Find(window.ForwardButton!.AllInChildren<Label>(inactive: true), static words => words.Text.Length > 0)!;
        window.GoText.Transform.Parent!.Child(1).Hidden(); // no stamina is spent here
        Ui.Gauge(window.UnitSlotTemplate!, parts: 1, thin: true).Named(window.HPBarObjectName).Place(Align.LowerCenter, 0, -12, 180, 12).Hidden();
        Ui.Tag(window.UnitSlotTemplate!, Align.MiddleCenter, 0, 40, "Fallen", TagLook.Danger).Over(window.UnitSlotTemplate!).Named(window.DeadObjectName);
        window.GvGTeamTemplate = Ui.Button(Top("Saved", 860), "–").Size(height: 46).Hidden().GameObject;
        var goesOn = Top("GoesOn", 700);
        Ui.Text(goesOn, "They have won, and go on until they are beaten.", TextLook.Strong).Wrap = false;
        (window.StaminaSlider, window.UnitLockObject) = (Ui.Gauge(goesOn, GaugeKind.Health, thin: true).Size(width: 120), goesOn.Hidden().GameObject);
        return window.GameObject;

        Component Top(string name, float width)
        {
            var line = Ui.Line(window, 12).Named(name).Place(Align.UpperLeft, 24, -76, width, 46);
            line.Transform.SetParent(window.Transform, false);
            return line;
        }
    }

    [Tree("UI/GuildWar/Teams")]
    private static GameObject Teams()
    {
        var window = Party.Build<GvGPresetPartyWindow>("WarTeams");
        foreach (string part in new[] { "Quest", "LeaderSkill/Items", "Foot/Foes" }) window.Transform.Find(part)!.Hidden();
        Party.NoFoes(window);
        window.ForwardButton!.Hidden();
        Stands.Harken(Party.Beside(window, 3), 118, "MAKE PARTIES READY HERE. IN THE WAR, ONE CLICK BRINGS THEM IN.").Cover();
        var tools = Ui.Line(window, 10, Align.MiddleRight).Named("Tools").Place(Align.UpperRight, -24, -80, 200, 38);
        tools.Transform.SetParent(window.Transform, false);
        window.RenameButton = Ui.Button(tools, "Rename", size: ButtonSize.Small).Click("WARTEAMS_RENAME");
        var pins = window.Pins();
        window.Event("WARTEAMS_RENAME").Link(window.Popup(PartyHelps.TeamName, "Named"), "Create").Link("Named", pins, PartyWindow2.PIN_INPUT_TEAM_NAME);
        pins.Link(GvGPresetPartyWindow.GVG_SAVE_OVERWRITE_OUTPUT, window.Node<FlowNode_ReqGvGPartySet>()).Link("Success", pins, PartyWindow2.PIN_INPUT_FORCE_REFRESH_NOTEAM);
        pins.Link(GvGPresetPartyWindow.GVG_SAVE_OVERWRITENAME_OUTPUT, window.Node<FlowNode_ReqGvGPartyNameSet>());
        return window.GameObject;
    }

    /// <summary>Opens the teams that are kept ready.</summary>
    private static FlowNode TeamsOver(GvGManager war)
    {
        var teams = war.Forms(Teams, PartyWindow2.EditPartyTypes.GvG);
        (teams.UseQuest, teams.ForwardButton) = (false, FlowNode_PartyWindow.TriBool.False);
        return teams;
    }
}
