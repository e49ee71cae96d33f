using System.Globalization;

namespace VIDA;

/// <summary>After a ranked battle: the place that it brought, and what counted for it. The best places are written larger, and shine.</summary>
public class RankingQuestResult : Widget
{
    /// <summary>The last places that are written in the larger ways.</summary>
    private const int HIGHER_RANK_TEXT_INDEX = 4, MIDDLE_RANK_TEXT_INDEX = 10;

    public Label? m_HigherRankText, m_MiddleRankText, m_LowerRankText, m_MainScoreText, m_MainScoreValue, m_SubScoreValue;
    public GameObject? m_RankDecoration, m_RankDecorationEffect;

    /// <summary>Shown for a better score than before, and for the present that the first one brings.</summary>
    public GameObject? IsBest, HasPresent;

    protected override void Start()
    {
        var scene = SceneBattle.Instance.OrNull();
        bool shows = scene is { ValidateRankingQuestRank: true, Battle.IsRankingQuest: true };
        GameObject.SetActive(shows);
        if (!shows) return;
        GameUtility.SetGameObjectActive(IsBest, scene!.IsRankingQuestNewScore);
        GameUtility.SetGameObjectActive(HasPresent, scene.IsRankingQuestJoinReward);
        ShowRank(scene.RankingQuestNewRank);
        var battle = scene.Battle!;
        GameUtility.SetText(m_MainScoreText, LocalizedText.Get("sys.RANKING_QUEST_WND_TYPE_ACTION"));
        GameUtility.SetText(m_MainScoreValue, battle.ActionCountTotal);
        GameUtility.SetText(m_SubScoreValue, battle.CalcPlayerUnitsTotalParameter());
    }

    private void ShowRank(int rank)
    {
        var shown = rank <= HIGHER_RANK_TEXT_INDEX ? m_HigherRankText : rank <= MIDDLE_RANK_TEXT_INDEX ? m_MiddleRankText : m_LowerRankText;
        foreach (var text in new[] { m_HigherRankText, m_MiddleRankText, m_LowerRankText }) GameUtility.SetGameObjectActive(text, text == shown);
        GameUtility.SetText(shown, LocalizedText.Get("sys.RANKING_QUEST_WND_RANK", rank));
        foreach (var part in new[] { m_RankDecoration, m_RankDecorationEffect }) GameUtility.SetGameObjectActive(part, rank <= MIDDLE_RANK_TEXT_INDEX);
    }
}
