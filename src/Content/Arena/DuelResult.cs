using Content.Kit;
using Content.Tool;
using static Content.Arena.Stands;

namespace Content.Arena;

/// <summary>After a duel: the points, then the rank, then the rewards. Each step follows by itself; a tap hurries it.</summary>
internal static class DuelResult
{
    public const string Path = "UI/Duel/Result";

    [Tree(Path)]
    private static GameObject Screen()
    {
        var (result, panel, won, lost) = Result<DuelResultWindow>("DuelResult", "Duel", least: 455);
        result.mResultWin = won;
        result.mResultLose = lost;
        result.REWARD_ICON_PREFAB_PATH = DuelWindows.IconsPath;
        result.mMISC = result.GameObject;
        result.mUnitImageTemplate = Face(Ui.Line(result, 12, Align.UpperCenter).Place(Align.UpperLeft, 0, -190, 736, 100), 92).Hidden().GameObject;
        result.mChainWinText = Fact(panel, "Wins in a row", TextLook.Name);
        result.mChainWinRoot = result.mChainWinText.Transform.Parent!.GameObject;

        var points = Ui.Panel(panel, Plate.Inset, 14, 4).Named("Points");
        points.GameObject.Add<CanvasGroup>();
        (result.mPoint_Base, result.mPoint_BonusUnit, result.mPoint_ChainWin) = (Fact(points, "The duel"), Fact(points, "Favourites"), Fact(points, "Streak"));
        (result.mPoint_RestAct, result.mPoint_EnemyRank) = (Fact(points, "Actions to spare"), Fact(points, "Opponent’s place"));
        result.mPoint_Total = Fact(points, "Points this season", TextLook.Title);

        result.mRanking = Fact(panel, "Place", TextLook.KeyNumber);
        var rank = result.mRanking.Transform.Parent!;
        var gained = Ui.Line(rank, 2).Hidden().Plays(new MotionGraph().State("shown", new MotionClip().Zoom(1.8f, 1, 0.3f)));
        Ui.Icon(gained, Sign.Plus, 16).Color = Skin.Copper;
        (result.mRankRoot, result.mRankingUp, result.mRankupValueAnimator) = (rank.GameObject, Ui.Word(gained, "", TextLook.Name), gained.Get<Animator>());
        result.mRankingUpEffect = Ui.Icon(gained, Emblem.Star, 36).Hidden().GameObject;
        result.mRewardParentTemplate = Ui.Line(Ui.Line(panel, 16, Align.MiddleCenter).Grow(1, 1)).Hidden().GameObject;

        Ui.TapArea(result).Named("Hurry").Click("DUEL_HURRY");
        result.mCloseButton = Leave(result, "Back to the duels").Hidden().GameObject;
        Show(result);
        return result.GameObject;
    }

    private static void Show(DuelResultWindow result)
    {
        result.RANKUP_TIME = 0.6f;
        result.RANKUP_TEXT_DELAY = 0.1f;
        result.RANKUP_EFFECT_DELAY = 0.1f;
        result.REWARD_ICON_DISP_DELAY = 0.2f;
        result.CLOSE_BTN_DISP_DELAY = 0.2f;
        var motion = new MotionGraph()
            .State("opening", new MotionClip().Fade(0, 1, 0.3f).Fade(0, 0, 0, path: "Frame/Body/Points"))
            .State("points", new MotionClip().Fade(0, 1, 0.3f, path: "Frame/Body/Points"));
        foreach (string kind in new[] { "next_point", "next_point_edit", "next_point_chain", "next_point_none" }) motion.Go("points", kind, true, from: "opening");
        result.mAnimator = result.Plays(motion).Get<Animator>();

        var pins = result.Begins(10).Pins();
        result.Event("DUEL_HURRY").Link(pins, DuelResultWindow.PIN_IN_NEXT);
        foreach (var (done, next, seconds) in new[] { (100, 20, 0.7f), (110, 30, 1.6f) })
        {
            pins.Link(done, pins, next);
            pins.Link(done, result.Node<FlowNode_Delay>(n => n.Timer = seconds), "Start").Link("Finished", pins, DuelResultWindow.PIN_IN_NEXT);
        }
        pins.Link(DuelResultWindow.PIN_OUT_RANK_SHOWN, pins, DuelResultWindow.PIN_IN_SHOW_REWARDS);
    }
}
