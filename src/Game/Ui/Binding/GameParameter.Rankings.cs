using static VIDA.ParameterTypes;

namespace VIDA;

// Places in rankings, whoever holds them, and how strong they are.
public partial class GameParameter
{
    /// <summary>So many places have a picture of their own.</summary>
    private const int PicturedPlaces = 3;

    private static void AddRankings(ValueTable t)
    {
        // Outside the ranking it is the last picture.
        Ranked(RANKING_RANK_IMAGE, static (p, rank) => Showing.Put(p.mImageArray, rank < 0 ? int.MaxValue : rank - 1));
        Ranked(RANKING_RANK_TEXT, static (p, rank) =>
        {
            p.Show(rank is < 0 or > PicturedPlaces);
            p.SetTextValue(rank < 0 ? LocalizedText.Get("sys.RANKING_OUT_OF_RANK_TEXT") : LocalizedText.Get("sys.RANKING_RANK_TEXT", rank));
        });
        t.Text(COMBATPOWER_VALUE, static p => DataSource.FindDataOfClassAs<ICombatPowerContent>(p.GameObject, null) is { } crew ? Written.Number(crew.CombatPower) : null);

        void Ranked(ParameterTypes type, Action<GameParameter, int> show) => t.Add(type, p =>
        {
            if (DataSource.FindDataOfClassAs<IRankingContent>(p.GameObject, null) is { } one) show(p, one.Rank);
        });
    }
}
