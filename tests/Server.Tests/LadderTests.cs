using Microsoft.Data.Sqlite;
using Server.Calls;
using Server.Features;
using Server.Players;

namespace Server.Tests;

/// <summary>Rankings among more players than anybody wants to load.</summary>
public sealed class LadderTests : IDisposable
{
    private readonly string file = Path.Combine(Path.GetTempPath(), $"tessaril-ladder-{Guid.NewGuid():N}.db");

    public void Dispose()
    {
        foreach (string left in Directory.GetFiles(Path.GetTempPath(), Path.GetFileName(file) + "*")) File.Delete(left);
    }

    [Fact]
    public void A_ranking_follows_every_change_and_nothing_that_failed()
    {
        using var database = new Database(file);
        var book = new PlayerBook(database);
        Change(1, points: 30);
        Change(2, points: 50);
        Change(3, points: 30);
        Assert.Equal([2, 1, 3], Order());

        Change(3, points: 60);
        Change(2, points: 0);
        Assert.Equal([3, 1], Order());
        Assert.Throws<InvalidOperationException>(() => Change(1, points: 99, fails: true));
        Assert.Equal([3, 1], Order());

        // Within the transaction that changes it, too.
        Do(() =>
        {
            book.Get(1).Duel.Change().Points = 70;
            Assert.Equal([1, 3], Ladder().Part(0, 9).Select(static row => row.Player.Id));
            Assert.Equal((1, 2, 2, 3), (Ladder().RankOf(70), Ladder().RankOf(60), Ladder().Count, Ladder().RankOf(1)));
        });

        Ladder Ladder() => new(book, PlayerState.DuelNotes.SeasonBoard(1), null);

        long[] Order()
        {
            long[] order = [];
            Do(() => order = [.. Ladder().Part(0, 9).Select(static row => row.Player.Id)]);
            return order;
        }

        void Change(long id, int points, bool fails = false) => Do(() =>
        {
            (book.Get(id).Duel.Change().Season, book.Get(id).Duel.Change().Points) = (1, points);
            if (fails) throw new InvalidOperationException();
        });

        void Do(Action work) => database.Transaction(
            () =>
            {
                book.Begin();
                work();
                book.Save("", "", new KeptAnswer(200, null));
                return true;
            }, book.Forget);
    }

    [Fact]
    public void Players_of_older_saves_are_ranked()
    {
        using (var database = new Database(file))
        {
            var book = new PlayerBook(database);
            database.Run("INSERT INTO state VALUES (7, '_duel', '', $1)", """{"Season":1,"Points":40}"""u8.ToArray());
            database.Run("PRAGMA user_version = 0");
            Assert.Empty(new Ladder(book, PlayerState.DuelNotes.SeasonBoard(1), null).Part(0, 9));
        }
        using (var database = new Database(file))
            Assert.Equal([(7, 40)], new Ladder(new PlayerBook(database), PlayerState.DuelNotes.SeasonBoard(1), null).Part(0, 9).Select(static row => (row.Player.Id, row.Score)));
    }
}
