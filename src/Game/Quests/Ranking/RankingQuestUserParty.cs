/*
 * Shows the score of the player whose party was picked from a ranking. Pin 100 enables the party
 * viewer and then fills the labels from GlobalVars.UserSelectionPartyDataInfo, which has to be set
 * before.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Beside a party from the ranking of a quest: what counted for its place.</summary>
[Pin(INPUT_REFRECTION_DATA, "Show", PinTypes.Input, 0)]
public class RankingQuestUserParty : Screen
{
    public const int INPUT_REFRECTION_DATA = 100;

    public QuestClearedPartyViewer? m_PartyWindow;
    public Label? m_MainScoreText, m_MainScoreValue, m_MainScoreValueSuffix, m_SubScoreText, m_SubScoreValue;

    public override void Activated(int pinID)
    {
        if (pinID != INPUT_REFRECTION_DATA) return;
        m_PartyWindow.OrNull()?.Enabled = true;
        Refresh();
    }

    public void Refresh()
    {
        var ranked = GlobalVars.UserSelectionPartyDataInfo?.ranked;
        // Without a ranking entry the whole object is hidden; a later Refresh that finds one shows
        // it again.
        GameObject.SetActive(ranked is not null);
        if (ranked is null) return;
        GameUtility.SetGameObjectActive(m_MainScoreValueSuffix, ranked.IsActionCountRanking);
        // Only an action ranking writes the score's title and suffix; for another type the title
        // keeps its text and the suffix is hidden.
        if (ranked.IsActionCountRanking)
        {
            GameUtility.SetText(m_MainScoreText, LocalizedText.Get("sys.RANKING_QUEST_WND_TYPE_ACTION"));
            GameUtility.SetText(m_MainScoreValueSuffix, LocalizedText.Get("sys.RANKING_QUEST_PARTY_ACTION_SUFFIX"));
        }
        GameUtility.SetText(m_SubScoreText, LocalizedText.Get("sys.RANKING_QUEST_WND_UNIT_TOTAL"));
        GameUtility.SetText(m_MainScoreValue, ranked.m_MainScore);
        GameUtility.SetText(m_SubScoreValue, ranked.m_SubScore);
    }
}
