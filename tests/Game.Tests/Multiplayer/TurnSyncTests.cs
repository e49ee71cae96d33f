/*
 * Plays three games that keep in step turn by turn, and checks over 200 random seeds that they
 * stop for a returning player at the same turn. The list said holds all messages in one order, and
 * heard[i] tells how far game i has read, so news may come late but not out of order. Each step
 * picks one game, which hears up to three messages, arrives at the end of its turn, and goes on
 * only when it knows that the others have arrived too.
 */
namespace VIDA.Tests;

public sealed class TurnSyncTests
{
    /// <summary>
    /// Asks and IsBack are negative so that they cannot be taken for a seat, 0 to 2.
    /// </summary>
    private const int Games = 3, Turns = 30, LongEnough = 100_000, Asks = -1, IsBack = -2;

    /// <summary>All hear the same in the same order, each at its own moment. The first of them lets in whoever asks, as soon as it stops.</summary>
    [Fact]
    public void Whoever_comes_back_finds_all_games_at_the_end_of_the_same_turn()
    {
        int returns = 0;
        for (int seed = 0; seed < 200; seed++)
        {
            var random = new Random(seed);
            List<(int From, int Turn, bool Knows)> said = [];
            var games = Enumerable.Range(0, Games).Select(static _ => new TurnSync()).ToArray();
            int[] heard = new int[Games], turns = new int[Games];
            bool[] knows = new bool[Games], waits = new bool[Games], stands = new bool[Games];
            for (int step = 0; turns.Min() < Turns; step++)
            {
                Assert.True(step < LongEnough, $"The games of {seed} wait for each other for ever, after {string.Join(", ", turns)} turns.");
                // Only one request is open at a time. Before the first, FindLast gives the default
                // with From 0, which lets it pass.
                if (random.Next(40) == 0 && said.FindLast(static word => word.From < 0).From != Asks) said.Add((Asks, 0, false));
                int i = random.Next(Games);
                for (int news = random.Next(4); news > 0 && heard[i] < said.Count; news--)
                {
                    var (from, turn, other) = said[heard[i]++];
                    if (from == IsBack) games[i].GoOn();
                    // The turn number stays, so a game that stood arrives at the same turn once
                    // more.
                    if (from == IsBack && stands[i]) stands[i] = waits[i] = false;
                    if (from is Asks or IsBack) knows[i] = from == Asks;
                    else if (from != i) games[i].Hear(from, turn, other);
                }
                if (stands[i] || !waits[i] && random.Next(3) > 0) continue; // the battle stands still, or the turn goes on
                if (!waits[i])
                {
                    games[i].Arrive(turns[i], knows[i]);
                    said.Add((i, turns[i], games[i].WouldStop));
                    waits[i] = true;
                }
                if (!Enumerable.Range(0, Games).All(seat => seat == i || games[i].HasArrived(seat))) continue;
                // Assigns and tests at once: a game stands if it has heard the request and its
                // TurnSync says stop.
                if (stands[i] = knows[i] && games[i].Stops)
                {
                    if (i > 0) continue;
                    Assert.All(turns, turn => Assert.Equal(turns[0], turn));
                    said.Add((IsBack, 0, false));
                    returns++;
                    continue;
                }
                (waits[i], turns[i]) = (false, turns[i] + 1);
            }
        }
        // Guards against a run in which hardly anybody came back and the check above proved
        // little.
        Assert.True(returns > 200);
    }
}
