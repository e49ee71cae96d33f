/*
 * Builds the ground on which players set their units before a match, and the versus party window
 * that leads there. Build makes the ground; Field, RankedField and SharedField call it and differ
 * by a mode flag on the result. FormsAndPlaces wires two events of a hall to these popups: from
 * the party or directly, the hall's canvas goes off, the ground opens, and at its end the canvas
 * comes back before the caller's node goes on. The ground itself speaks through local events such
 * as FINISH_LOAD and Finished.
 */
using Content.Arena;
using Content.Battle;
using Content.Parties;
using static VIDA.ParameterTypes;

namespace Content.Multiplayer;

/// <summary>Who comes to a match, and where on its ground each of them begins.</summary>
internal static class Placement
{
    /// <summary>
    /// Build links this event to the exit when closes is true; otherwise the caller has to link it.
    /// </summary>
    public const string Finished = "FINISH_PLACEMENT";

    [Tree("UI/Versus/Placement")]
    private static GameObject Field() => Build("Placement").GameObject;

    [Tree("UI/Versus/RankedPlacement")]
    private static GameObject RankedField()
    {
        var screen = Build("RankedPlacement");
        screen.RankMatchMode = true;
        return screen.GameObject;
    }

    /// <summary>Everybody in a room stands there, and sees the others move.</summary>
    [Tree("UI/CrewTower/Placement")]
    public static GameObject SharedField()
    {
        var screen = Build("SharedPlacement");
        screen.TowerMode = true;
        return screen.GameObject;
    }

    /// <summary>Two buttons' events of a hall: one forms its party, from whose screen one gets on to the ground, and one leads there at once.</summary>
    /// <param name="hall">Has the canvas of the hall, which goes while the ground is there.</param>
    /// <param name="then">Follows when the player is back.</param>
    public static void FormsAndPlaces(GameObject hall, PartyWindow2.EditPartyTypes type, string form, string place, FlowNode then, PinRef pin)
    {
        var party = hall.Forms(Party, type);
        // The popup needs an output for the extra exit. Its name must match the Exit("PLACES")
        // that Party links, or the way from the party to the ground is cut.
        party.SubPins = [.. party.SubPins, new() { PinID = 202, PinName = "PLACES" }];
        if (type != PartyWindow2.EditPartyTypes.RankMatch) hall.Event(form).Link(party, "Create");
        else
        {
            // A ranked party is asked about first: on True a message comes and the party window
            // stays shut.
            var isAnnounced = hall.Event(form).Link(hall.Node<FlowNode_IsVersusLimitPartyEdit>());
            isAnnounced.Link("False", party, "Create");
            isAnnounced.Link("True", hall.Message("sys.RANKED_ANNOUNCED"));
        }
        party.Link("GO", then, pin);
        party.Link("BACK", then, pin);
        // Two nodes of one kind, as each goes on differently: hide opens the ground, show goes on
        // to then. With one node, turning the canvas back on would open the ground again.
        var (hide, show) = (hall.Node<FlowNode_ToggleCanvas>(), hall.Node<FlowNode_ToggleCanvas>());
        var ground = hall.Popup(type == PartyWindow2.EditPartyTypes.RankMatch ? RankedField : Field);
        hall.Event(place).Link(hide, "Turn Off").Link(ground, "Create");
        // Coming from the party, its window is destroyed, and the path joins that of the place
        // event at hide.
        party.Link("PLACES", party, "Destroy");
        party.Link("PLACES", hide, "Turn Off");
        ground.Link("Destroyed", show, "Turn On").Link(then, pin);
    }

    /// <summary>The open ground under the buttons. It leaves by "Closed"; a draft's does so only when it can't be loaded.</summary>
    public static MultiPlayVersusReady Build(string name, bool closes = true)
    {
        var top = Ui.MakeRect(name);
        Ui.Stretch(top);
        top.GameObject.Add<CanvasGroup>();
        var screen = top.GameObject.Add<MultiPlayVersusReady>();
        // The touch area covers the whole screen. It is made first, so plates and buttons added
        // later lie above it and get their clicks.
        screen.TouchController = Ui.Make<NullGraphic>(top, "Ground").Cover().GameObject.Add<TouchController>();
        screen.TargetMarker = Ref.To<GameObject>(Gauges.TargetMarkPath);
        (screen.TargetTemplate, screen.TargetObjTemplate, screen.TargetTrickTemplate) =
            (Ref.To<TargetPlate>(Hud.PlacedPlatePath), Ref.To<TargetPlate>(Hud.ThingPlatePath), Ref.To<TargetPlate>(Hud.TrapPlatePath));
        var plates = Ui.Make<RectTransform>(top, "Plates").Cover();
        screen.TargetParent = plates.GameObject;

        // Beside the middle, where whoever is chosen bears a mark.
        var head = Ui.Panel(top, Plate.Dark, 14, 2).Named("Quest").Place(Align.UpperLeft, 130, -14, 420, 84);
        screen.QuestObj = head.GameObject;
        Ui.Value(head, QUEST_NAME, TextLook.Name, Align.MiddleCenter);
        Ui.Text(head, "Click one of yours, then a blue tile.", TextLook.Secondary, Align.MiddleCenter);
        (screen.CameraRotateL, screen.CameraRotateR) = (Turn("Left", Sign.Turn_Left, -90), Turn("Right", Sign.Turn_Right, -24));
        screen.GoButton = Ui.Button(top, "Stand there", ButtonKind.Yolk, ButtonSize.Main, Sign.Check).Place(Align.LowerRight, -24, 24, 300, 84);
        screen.Local("FAILED_LOAD").Link(screen.Message("sys.PLACES_LOST")).Link("Done", screen.Exit("Closed"));
        if (closes)
        {
            Ui.Header(screen, exit: "Closed");
            // On finishing, the curtain is sent down first, and the exit follows from that node.
            screen.Local(Finished).Link(screen.Node<FlowNode_MP_Versus_GradientFade>(), FlowNode_MP_Versus_GradientFade.PIN_IN_FADE_OUT).Link(screen.Exit("Closed"));
        }
        screen.Local("SAME_POSITION").Link(screen.Message("sys.MULTI_VERSUS_SAME_POS"));

        // Nothing is touched before the ground is there.
        var curtain = Ui.Image(top, Skin.Piece("wall")).Named("Curtain").Cover().Plays(Rising());
        // Made last, the curtain lies over all else, the header included. The canvas group lets
        // one fade carry its image and its text together.
        curtain.GameObject.Add<CanvasGroup>();
        curtain.GameObject.Add<MultiPlayVersusGradientFade>();
        Ui.Text(curtain, "On the way to the ground…", TextLook.Title, Align.MiddleCenter).Cover();
        // Fading in is meant for the ground: the curtain goes from 1 to 0 over 0.35, and fading
        // out brings it back over 0.2. It starts in the finished fade-out state, fully opaque, so
        // until FINISH_LOAD it stays down.
        screen.Local("FINISH_LOAD").Link(screen.Node<FlowNode_MP_Versus_GradientFade>(), FlowNode_MP_Versus_GradientFade.PIN_IN_FADE_IN);
        return screen;

        // Both buttons are 58 wide and their offsets differ by 66, which leaves a gap of 8 between
        // them.
        VIDA_Button Turn(string name, Sign sign, float x) => Ui.Button(top, "", ButtonKind.Plain, ButtonSize.Small, sign).Named(name).Place(Align.UpperRight, x, -20, 58, 50);
    }

    /// <summary>A curtain that is down until it is told to rise.</summary>
    private static MotionGraph Rising() => new MotionGraph()
        .State(MultiPlayVersusGradientFade.STATE_FADE_OUT_FINISH, new MotionClip().Fade(1, 1, 0)).State(MultiPlayVersusGradientFade.STATE_FADE_IN, new MotionClip().Fade(1, 0, 0.35f))
        .State(MultiPlayVersusGradientFade.STATE_FADE_IN_FINISH, new MotionClip().Fade(0, 0, 0)).State(MultiPlayVersusGradientFade.STATE_FADE_OUT, new MotionClip().Fade(0, 1, 0.2f))
        .Then(MultiPlayVersusGradientFade.STATE_FADE_IN, MultiPlayVersusGradientFade.STATE_FADE_IN_FINISH)
        .Then(MultiPlayVersusGradientFade.STATE_FADE_OUT, MultiPlayVersusGradientFade.STATE_FADE_OUT_FINISH);

    [Tree("UI/Versus/Party")]
    private static GameObject Party()
    {
        var window = Parties.Party.Build<VersusPartyWindow>("VersusParty");
        window.ShowForwardButton = false;
        // This path and "Foot" below name objects inside the window that Party.Build returns; if
        // one is renamed there, the lookup here finds nothing.
        window.Transform.Find("LeaderSkill/Items")!.Hidden();
        Parties.Party.ShowGround(window, 3);
        var foot = window.Transform.Find("Foot")!;
        Parties.Party.NoFoes(window);
        Ui.Button(foot, "Places", ButtonKind.Yolk, ButtonSize.Main, Sign.Target).Place(Align.MiddleRight, -24, 0, 270, 84).Click("VERSUSPARTY_PLACES");
        // The window ends its own editing first: the button enters the start pin, and the exit
        // follows from the end pin.
        window.Event("VERSUSPARTY_PLACES").Link(window.Pins(), PartyWindow2.PIN_INPUT_VERSUS_EDIT_PLACE_START).Link(PartyWindow2.PIN_OUTPUT_VERSUS_EDIT_PLACE_END, window.Exit("PLACES"));
        var limit = Ui.Tag(foot, "Not everybody may fight today", TagLook.Yolk).Place(Align.UpperLeft, 24, 18, 330, 34).Hidden();
        // The tag is hidden at first, and the window holds it to show it when needed.
        window.mLimitUnit = limit.GameObject;
        return window.GameObject;
    }
}
