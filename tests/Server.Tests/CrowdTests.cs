using Server.Accounts;
using Server.Players;
using static Vrn.Network.Encoding.EncodingTypes;
using HttpClient = System.Net.Http.HttpClient;

namespace Server.Tests;

/// <summary>Many at once, or one who acts like many, cost the others little.</summary>
public class CrowdTests : ClientTest
{
    [Theory]
    [InlineData("application/json")]
    [InlineData(BCT_MESSAGE_PACK_SERIALIZED + "+" + BCT_AES_ENCRYPTED)]
    public async Task Downloads_of_the_tables_share_one_copy(string type)
    {
        const int times = 20;
        using var client = new HttpClient();
        long length = await Download(client, type);
        long before = GC.GetTotalAllocatedBytes();

        long[] lengths = await Task.WhenAll(Enumerable.Range(0, times).Select(_ => Download(client, type)));

        Assert.InRange(length, 1 << 20, long.MaxValue);
        Assert.All(lengths, again => Assert.Equal(length, again));
        Assert.InRange(GC.GetTotalAllocatedBytes() - before, 0, times * length / 2);
    }

    [Fact]
    public async Task Who_registers_without_end_has_to_pause()
    {
        using var client = new HttpClient();
        async Task<int> Register() => (int)(await client.PostAsync(Server.Address + "orvauth/register", new StringContent("{\"param\":{\"secret_key\":\"s\"}}"))).StatusCode;
        for (int i = 0; i < AccountBook.MostNewcomers; i++) Assert.Equal(200, await Register());

        Assert.Equal((429, 429), (await Register(), await Register()));
    }

    [Fact]
    public void Players_who_were_away_longest_leave_the_memory_and_come_back_whole()
    {
        string file = Path.Combine(Paths.Cache, "crowd.db");
        using var database = new Database(file);
        var book = new PlayerBook(database);
        T Turn<T>(Func<T> work) => database.Transaction(() =>
        {
            book.Begin();
            T result = work();
            book.Save("", "", new KeptAnswer(200, null));
            return result;
        }, book.Forget);
        WeakReference Visit(long id) => Turn(() =>
        {
            book.Get(id).Data.Change().gold = (int)id;
            return new WeakReference(book.Get(id));
        });

        var first = Visit(1);
        for (int id = 2; id <= PlayerBook.MostLoaded + 2; id++)
        {
            Visit(id);
            Turn(() => book.Get(2)); // always there
        }
        var second = Turn(() => new WeakReference(book.Get(2)));
        GC.Collect();

        Assert.Equal((false, true), (first.IsAlive, second.IsAlive));
        Assert.Equal((1, 2), Turn(() => (book.Get(1).Data.Now.gold, book.Get(2).Data.Now.gold)));
    }

    /// <summary>Reads an answer to its end without keeping it.</summary>
    private async Task<long> Download(HttpClient client, string type)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, Server.Address + "mst/10/master") { Content = new ByteArrayContent([]) };
        request.Content.Headers.TryAddWithoutValidation("Content-Type", type);
        using var answer = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead);
        await using var body = await answer.Content.ReadAsStreamAsync();
        byte[] piece = new byte[16 << 10];
        long length = 0;
        for (int read; (read = await body.ReadAsync(piece)) > 0;) length += read;
        return length;
    }
}
