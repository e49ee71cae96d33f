using System.Globalization;

namespace VIDA;

/// <summary>After a ranked battle: the place that it brought, and what counted for it.</summary>
public class RankingQuestResult : Widget
{
    public Label? Rank, m_MainScoreText, m_MainScoreValue, m_SubScoreValue;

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
        var battle = scene.Battle!;
        GameUtility.SetText(Rank, LocalizedText.Get("sys.RANKING_QUEST_WND_RANK", scene.RankingQuestNewRank));
        GameUtility.SetText(m_MainScoreText, LocalizedText.Get("sys.RANKING_QUEST_PARTY_ACTION_SUFFIX"));
        GameUtility.SetText(m_MainScoreValue, battle.ActionCountTotal.ToString(CultureInfo.InvariantCulture));
        GameUtility.SetText(m_SubScoreValue, Written.Number(battle.CalcPlayerUnitsTotalParameter()));
    }
}
