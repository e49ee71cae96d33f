using Content.Kit;
using static VIDA.FlowNode_BattleUI;

namespace Content.Battle;

// What tells about the battle as a whole: the order of turns, and how one looks at the map.
internal static partial class Gauges
{
    public const string CameraCorner = "CameraCorner";

    private const int Places = 8;

    /// <summary>Puts the order of turns and the camera's buttons into a battle's display.</summary>
    public static void AddDisplays(GameObject top, FlowNode_BattleUI ui)
    {
        (ui.QueueObjectID, ui.CameraControllerID, ui.FukanCameraID) = ("BATTLE_QUEUE", "BATTLE_CAMERA", "BATTLE_VIEW");
        Queue(top).Id(ui.QueueObjectID);
        var refresh = top.Node<FlowNode_BattleRefreshQueue>(static _ => { });
        ui.Link([PIN_OUT_MAP_START, PIN_OUT_COMMAND_SELECT_START, PIN_OUT_UNIT_START, PIN_OUT_CAST_SKILL_START], refresh);
        var (turn, above) = CameraButtons(top);
        turn.Id(ui.CameraControllerID);
        above.Id(ui.FukanCameraID);
    }

    private static UnitQueue Queue(EngineObject parent)
    {
        const float first = 78, next = 54, gap = 10;
        var plate = Ui.Image(parent, Skin.Of(Kit.Plate.Dark)).Named("Queue");
        plate.Kind = ImageKind.Sliced;
        plate.Place(Align.UpperLeft, 24, -16, first + (next + gap) * (Places - 1) + 2 * gap, 74);
        plate.GameObject.Add<Canvas>(); // it can be switched off
        plate.GameObject.Add<Raycaster>();
        plate.GameObject.Add<CanvasGroup>().Alpha = 0; // nobody knows the order before the first turn
        var queue = plate.GameObject.Add<UnitQueue>();
        queue.Items = new GameObject[Places];
        for (int i = 0; i < Places; i++)
        {
            float side = i == 0 ? first : next;
            queue.Items[i] = Tile(plate, side, i == 0).Place(Align.MiddleLeft, i == 0 ? gap : first + 2 * gap + (next + gap) * (i - 1), 0, side, side).GameObject;
        }
        // Whoever has looked elsewhere finds the way back to the turn.
        var turn = Ui.TapArea(queue.Items[0]!).Named("WhoseTurn").Cover();
        turn.Heard(queue, "BATTLE_WHOSE_TURN").Link(queue.Node<FlowNode_BattleFocusUnit>());
        return queue;
    }

    private static RectTransform Tile(Component parent, float side, bool acts)
    {
        var tile = Ui.Make<RectTransform>(parent, "Unit");
        ImageArray Sided(string own, string foe, float size)
        {
            var image = Ui.Image<ImageArray>(tile, Skin.Piece(own)).Shows(ParameterTypes.TURN_UNIT_SIDE_FRAME);
            image.Images = [Skin.Piece(own), Skin.Piece(foe)];
            return image.Place(Align.MiddleCenter, 0, 0, size, size);
        }
        Sided("portrait_3", "portrait_6", side).Named("Ground");
        Ui.Picture(tile).Named("Portrait").Shows(ParameterTypes.UNIT_ICON).Place(Align.MiddleCenter, 0, 0, side * 0.9f, side * 0.9f).Enabled = false; // until it has come
        Ui.Image(tile, Skin.Piece(acts ? "portrait_chosen" : "portrait_line")).Named("Line").Cover();
        float diamond = acts ? 22 : 18;
        Sided("team_player", "team_enemy", diamond).Named("Team").Place(Align.LowerCenter, 0, -diamond / 2, diamond, diamond);
        var cast = Ui.Icon(tile, Kit.Sign.Spark).Named("Casts").Shows(ParameterTypes.BATTLE_UI_IMG_IS_CAST_ORDER);
        cast.Place(Align.UpperRight, 2, 2, 20, 20).Color = Skin.Yolk;
        return tile;
    }

    /// <summary>Buttons that turn the camera and let it look from above.</summary>
    private static (BattleCameraControl Turn, BattleCameraFukan Above) CameraButtons(EngineObject parent)
    {
        var corner = Ui.Clear(parent, CameraCorner);
        var turn = Ui.Make<RectTransform>(corner, "Camera").Place(Align.UpperRight, -24, -88, 190, 48).GameObject.Add<BattleCameraControl>();
        turn.GameObject.Add<Canvas>();
        turn.GameObject.Add<Raycaster>();
        turn.Plays(Slides());
        turn.RotateLeft = Ui.Button(turn, "", ButtonKind.Plain, ButtonSize.Small, Kit.Sign.Turn_Left).Named("Left").Place(Align.MiddleRight, -68, 0, 50, 44).LockedBy(eMaskBattleUI.CAMERA);
        turn.RotateRight = Ui.Button(turn, "", ButtonKind.Plain, ButtonSize.Small, Kit.Sign.Turn_Right).Named("Right").Place(Align.MiddleRight, 0, 0, 50, 44).LockedBy(eMaskBattleUI.CAMERA);

        // Outermost, since it goes while somebody walks or strikes.
        var above = Ui.Make<RectTransform>(corner, "View").Place(Align.UpperRight, -24 - 132, -88, 62, 48).GameObject.Add<BattleCameraFukan>();
        above.Assign(turn, View(Kit.Sign.Home, "Back"), View(Kit.Sign.Eye, "Above"));
        return (turn, above);

        GameObject View(Sign sign, string name) =>
            Ui.Button(above, "", ButtonKind.Plain, ButtonSize.Small, sign).Named(name).Place(Align.MiddleCenter, 0, 0, 54, 44).LockedBy(eMaskBattleUI.CAMERA).GameObject;
    }

    private static MotionGraph Slides() => new MotionGraph()
        .State("closed", new MotionClip().Fade(1, 0, 0.12f)).State("opened", new MotionClip().Fade(0, 1, 0.18f))
        .Go("opened", "open", true, from: "closed").Go("closed", "open", false, from: "opened");
}
