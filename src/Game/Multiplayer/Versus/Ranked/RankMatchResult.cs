using System.Collections;

namespace VIDA;

/// <summary>Counts rank and points from what they were before the match to what they are now, and says whether the class has changed.</summary>
[Pin(PIN_IN_START, "演出開始", PinTypes.Input), Pin(PIN_IN_SKIP, "演出スキップ", PinTypes.Input), Pin(PIN_OUT_SHOWN, "演出終了", PinTypes.Output)]
[Pin(PIN_IN_CHECK, "終了チェック", PinTypes.Input), Pin(PIN_OUT_DONE, "終了", PinTypes.Output)]
[Pin(PIN_OUT_RISEN, "昇格演出", PinTypes.Output), Pin(PIN_OUT_FALLEN, "降格演出", PinTypes.Output)]
public class RankMatchResult : Screen
{
    public const int PIN_IN_START = 10, PIN_IN_SKIP = 11, PIN_IN_CHECK = 30;
    public const int PIN_OUT_SHOWN = 20, PIN_OUT_DONE = 31, PIN_OUT_RISEN = 32, PIN_OUT_FALLEN = 33;

    /// <summary>Seconds: the old numbers stand for a moment, and then count on.</summary>
    private const float Rest = 0.5f, Count = 1;

    public GameObject? ResultWin, ResultLose, ResultDraw;

    /// <summary>Tell of a new class, with whoever leads the party.</summary>
    public GameObject? UpEffect, DownEffect, UpImage, DownImage;
    public Label? RankLabel, UpRankLabel, ScoreLabel, UpScoreLabel, NextLabel, ClassLabel;
    public Slider? NextSlider;

    /// <summary>Points up for a better place, which is a smaller number, and down for a worse one.</summary>
    public ImageArray? RankUpDownImg;

    private float mElapsed;

    // Somebody who had no rank yet begins with the one that he got.
    private static int OldRank => Player.RankMatchOldRank < 1 ? Player.RankMatchRank : Player.RankMatchOldRank;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_START) StartTask(PlayAnimationAsync());
        else if (pinID == PIN_IN_SKIP) mElapsed = Rest + Count;
        else if (pinID == PIN_IN_CHECK) CheckFinish();
    }

    private void CheckFinish()
    {
        int change = Player.RankMatchClass.CompareTo(Player.RankMatchOldClass);
        Fire(change == 0 ? PIN_OUT_DONE : change > 0 ? PIN_OUT_RISEN : PIN_OUT_FALLEN);
        if (change == 0 || (change > 0 ? UpEffect : DownEffect).OrNull() is not { } effect) return;
        effect.SetActive(true);
        (change > 0 ? UpImage : DownImage).Show(Player.FindUnitDataByUniqueID(Player.Partys[(int)PlayerPartyTypes.RankMatch].GetUnitUniqueID(0)));
        effect.Get<Animator>()?.SetBool(change > 0 ? "rankup" : "rankdown", true);
    }

    private IEnumerator PlayAnimationAsync()
    {
        GameUtility.SetGameObjectActive(ResultWin, Player.RankMatchResult == BtlResultTypes.Win);
        GameUtility.SetGameObjectActive(ResultDraw, Player.RankMatchResult == BtlResultTypes.Draw);
        GameUtility.SetGameObjectActive(ResultLose, Player.RankMatchResult is not (BtlResultTypes.Win or BtlResultTypes.Draw));
        for (mElapsed = 0; mElapsed < Rest + Count; mElapsed += Clock.UnscaledDelta)
        {
            Refresh(Math.Max(mElapsed - Rest, 0) / Count);
            yield return null;
        }
        Refresh(1);
        Fire(PIN_OUT_SHOWN);
    }

    private void MarkRank()
    {
        if (RankUpDownImg.OrNull() is not { } mark) return;
        mark.GameObject.SetActive(Player.RankMatchRank != Player.RankMatchOldRank);
        mark.ImageIndex = Player.RankMatchOldRank < 1 || Player.RankMatchRank < Player.RankMatchOldRank ? 0 : 1;
    }

    /// <summary>The class changes as the points pass its limit.</summary>
    private static RankMatchClass ClassAt(int score)
    {
        var (type, end) = (Player.RankMatchOldClass, Player.RankMatchClass);
        if (type == RankMatchClass.None) return end;
        while (type != end && Hub.GetVersusRankClass(Hub.RankMatchScheduleId, type) is { } row && (type < end ? score >= row.UpPoint : score < row.DownPoint)) type += type < end ? 1 : -1;
        return type;
    }

    /// <param name="share">How far the numbers have come.</param>
    private void Refresh(float share)
    {
        int score = Between(Player.RankMatchOldScore, Player.RankMatchScore), rank = Between(OldRank, Player.RankMatchRank);
        var type = share < 1 ? ClassAt(score) : Player.RankMatchClass;
        GameUtility.SetText(RankLabel, rank);
        GameUtility.SetText(UpRankLabel, Change(Player.RankMatchRank - OldRank));
        GameUtility.SetText(ScoreLabel, score);
        GameUtility.SetText(UpScoreLabel, Change(Player.RankMatchScore - Player.RankMatchOldScore));
        GameUtility.SetText(ClassLabel, LocalizedText.Get($"sys.RANKED_CLASS_{(int)type}"));
        var row = Hub.GetVersusRankClass(Hub.RankMatchScheduleId, type);
        int next = Math.Max(0, (row?.UpPoint ?? 0) - score), range = Math.Max(1, (row?.UpPoint ?? 0) - (row?.DownPoint ?? 0));
        GameUtility.SetText(NextLabel, next);
        if (NextSlider) NextSlider!.Normalized = 1 - (float)next / range;
        if (share > 0) MarkRank();

        static string Change(int by) => by == 0 ? "" : Written.Signed(by);

        int Between(int from, int to) => from + (int)((to - from) * share);
    }
}
