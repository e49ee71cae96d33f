using System.Globalization;

namespace VIDA;

/// <summary>A row of the ranking: who it is, their guild, and what counted.</summary>
public class RankingQuestInfo : RankedRow
{
    public Label? m_SubScore;

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<RankingQuestUserData>(GameObject, null) is not { } user) return;
        GameUtility.SetText(m_SubScore, user.m_SubScore);
        Show(user.m_Rank, user.m_PlayerName, user.m_MainScore.ToString(CultureInfo.InvariantCulture), user.m_UnitData);
    }
}
