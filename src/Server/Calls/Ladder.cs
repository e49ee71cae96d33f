using Server.Features;
using Server.Players;

namespace Server.Calls;

/// <summary>One ranking. Only players who are shown are loaded, however many there are.</summary>
internal sealed class Ladder
{
    private readonly PlayerBook players;
    private readonly Boards boards;
    private readonly string board;

    // Neighbours whose scores are reckoned, and the id below which stored marks count.
    private readonly Rung[] locals;
    private readonly long below;

    public Ladder(PlayerBook players, string board, IEnumerable<(PlayerState Player, long? Score)>? locals)
    {
        (this.players, boards, this.board, below) = (players, players.Boards, board, locals is null ? long.MaxValue : Neighbours.FirstId);
        this.locals = [.. (locals ?? []).Where(static one => one.Score is not null).Select(static one => new Rung(one.Player.Id, one.Score!.Value))];
    }

    public int Count => boards.Count(board, below) + locals.Length;

    /// <summary>What each player who stands here has.</summary>
    public Dictionary<long, long> Scores
    {
        get
        {
            var all = boards.Scores(board, below);
            foreach (var (id, score) in locals) all[id] = score;
            return all;
        }
    }

    /// <summary>1 for the first. Equals share a rank.</summary>
    public int RankOf(long score) => PlaceOf(0, score);

    /// <summary>1 for the first, with nobody beside them.</summary>
    public int PlaceOf(long player, long score) => 1 + boards.CountAhead(board, below, score, player) + locals.Count(local => local.CompareTo(new(player, score)) < 0);

    /// <summary>Some of them in order, with the place of each and the rank that equals share.</summary>
    public (PlayerState Player, long Score, int Place, int Rank)[] Part(int from, int count)
    {
        Rung[] first = [.. boards.First(board, below, from + count).Select(static mark => new Rung(mark.Player, mark.Score)).Concat(locals).Order().Take(from + count)];
        return [.. first.Index().Skip(from).Select(one => (players.Get(one.Item.Player), one.Item.Score, one.Index + 1, 1 + Array.FindIndex(first, other => other.Score == one.Item.Score)))];
    }

    private readonly record struct Rung(long Player, long Score) : IComparable<Rung>
    {
        public int CompareTo(Rung other) => (other.Score, Player).CompareTo((Score, other.Player));
    }
}
