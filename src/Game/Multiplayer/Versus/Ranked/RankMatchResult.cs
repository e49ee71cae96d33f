using System.Collections;

namespace VIDA;

/// <summary>Counts rank and points from what they were before the match to what they are now, and says whether the class has changed.</summary>
[Pin(10, "演出開始", PinTypes.Input), Pin(11, "演出スキップ", PinTypes.Input), Pin(20, "演出終了", PinTypes.Output)]
[Pin(30, "終了チェック", PinTypes.Input), Pin(31, "終了", PinTypes.Output), Pin(32, "昇格演出", PinTypes.Output), Pin(33, "降格演出", PinTypes.Output)]
public class RankMatchResult : Screen
{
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
        if (pinID == 10) StartTask(PlayAnimationAsync());
        else if (pinID == 11) mElapsed = Rest + Count;
        else if (pinID == 30) CheckFinish();
    }

    private void CheckFinish()
    {
        int change = Player.RankMatchClass.CompareTo(Player.RankMatchOldClass);
        Fire(change == 0 ? 31 : change > 0 ? 32 : 33);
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
        Fire(20);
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
        GameUtility.SetText(RankLabel, $"{rank}");
        GameUtility.SetText(UpRankLabel, Change(Player.RankMatchRank - OldRank));
        GameUtility.SetText(ScoreLabel, $"{score}");
        GameUtility.SetText(UpScoreLabel, Change(Player.RankMatchScore - Player.RankMatchOldScore));
        GameUtility.SetText(ClassLabel, LocalizedText.Get($"sys.RANKED_CLASS_{(int)type}"));
        var row = Hub.GetVersusRankClass(Hub.RankMatchScheduleId, type);
        int next = Math.Max(0, (row?.UpPoint ?? 0) - score), range = Math.Max(1, (row?.UpPoint ?? 0) - (row?.DownPoint ?? 0));
        GameUtility.SetText(NextLabel, $"{next}");
        if (NextSlider) NextSlider!.Normalized = 1 - (float)next / range;
        if (share > 0) MarkRank();

        static string Change(int by) => by == 0 ? "" : Written.Signed(by);

        int Between(int from, int to) => from + (int)((to - from) * share);
    }
}
