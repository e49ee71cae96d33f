/*
 * Exercises the exchange between client and server: first through the client's own request queue
 * in the encodings it can choose, then with raw HTTP calls that bypass that queue. Tests that need
 * an account call Boot, and several then ask for test/gift, which puts 100 gold on it, and for
 * test/spend, which takes gold and raises the static Faults.Counted. The private Send makes such a
 * spend as plain JSON, with a token made from the session's device id and secret key, so Boot has
 * to come before it. Calls finish in the background, and Until holds the test back until they
 * have.
 */
using System.Text;
using MessagePack;
using VIDA.Formatters;
using Vrn.Auth;
using Vrn.Network.Encoding;
using static Vrn.Network.Encoding.EncodingTypes;

namespace Server.Tests;

public class EncodingTests : ClientTest
{
    [Theory]
    [InlineData(ESerializeCompressMethod.JSON, false)]
    [InlineData(ESerializeCompressMethod.JSON, true)]
    [InlineData(ESerializeCompressMethod.TYPED_MESSAGE_PACK, false)]
    [InlineData(ESerializeCompressMethod.TYPED_MESSAGE_PACK, true)]
    [InlineData(ESerializeCompressMethod.TYPED_MESSAGE_PACK_LZ4, true)]
    public void Requests_and_answers_travel_in_every_form(ESerializeCompressMethod method, bool encrypted)
    {
        // Set before Boot, so the whole exchange of this case runs under the same setting.
        GameUtility.Config_UseEncryption.Value = encrypted;
        Boot();
        WWWResult? answer = null;
        // The callback runs later. It keeps the result for the checks below, and the test goes on
        // only once answer is set.
        VIDA.Network.RequestAPI(new ReqPlayNew(false, false, www =>
        {
            answer = www;
            VIDA.Network.RemoveAPI();
        }, method));

        Until(() => answer is not null);

        // JSON arrives as text, the MessagePack forms as raw bytes that need the compress mode
        // belonging to the method they were asked with. Either way the same player comes out:
        // level 1, four units.
        var player = method == ESerializeCompressMethod.JSON
            ? Jx.JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<Json_PlayerDataAll>>(answer!.Value.text!).body
            : SerializerCompressorHelper.Decode<FlowNode_PlayNew.MP_PlayNew>(answer!.Value.rawResult!, true, GetCompressModeFromSerializeCompressMethod(method)).body;
        Assert.Equal((1, "000000001", 4), (player.player.lv, player.cuid, player.units.Length));
        Assert.Null(player.player.tuid);
    }

    [Fact]
    public void A_repeated_request_counts_once_even_after_a_restart()
    {
        Boot();
        Ask("test/gift");
        // Counted is static and may already be above zero, so the test compares the difference and
        // not the value itself.
        int counted = Faults.Counted;

        string first = Send("same-id", "test/spend", "{\"ticket\":7,\"param\":{\"gold\":30}}");
        Restart();
        string second = Send("same-id", "test/spend", "{\"ticket\":7,\"param\":{\"gold\":30}}");

        Assert.Contains("\"gold\":70", first);
        Assert.Contains("\"ticket\":7", first);
        // The repeat gets the first answer word for word and Spend has run once, so what is known
        // about an id outlives the restart.
        Assert.Equal((first, counted + 1), (second, Faults.Counted));
        // A new id is carried out: 100 - 30 - 20 = 50. Had the repeat been paid as well, 20 would
        // be left.
        Assert.Contains("\"gold\":50", Send("other-id", "test/spend", "{\"param\":{\"gold\":20}}"));
    }

    [Fact]
    public async Task Two_games_opened_on_one_file_lose_nothing()
    {
        Boot();
        Ask("test/gift");
        await using var second = Open();

        // The empty id sends no request id, so these are three separate spends. Gold goes 100, 70,
        // 50, 40 while the servers take turns; one that kept its own old balance would answer with
        // a higher number.
        Assert.Contains("\"gold\":70", Send("", "test/spend", "{\"param\":{\"gold\":30}}"));
        Assert.Contains("\"gold\":50", Send("", "test/spend", "{\"param\":{\"gold\":20}}", second));
        Assert.Contains("\"gold\":40", Send("", "test/spend", "{\"param\":{\"gold\":10}}"));
    }

    /// <summary>
    /// Code 300 answers bodies that can't be read as meant: cut off, text for a number, an array at
    /// the top, half a surrogate pair. Code 2802 answers readable amounts that can't be paid: below
    /// zero, or 5000 out of the 100 from the gift.
    /// </summary>
    [Theory]
    [InlineData("{\"param\":{\"gold\":", 300)]
    [InlineData("{\"param\":{\"gold\":\"many\"}}", 300)]
    [InlineData("{\"param\":{\"gold\":-5}}", 2802)]
    [InlineData("{\"param\":{\"gold\":5000}}", 2802)]
    [InlineData("[]", 300)]
    [InlineData("{\"param\":{\"gold\":\"\\ud83d\"}}", 300)]
    public void Bad_requests_get_an_error_that_the_client_knows(string body, int code)
    {
        Boot();
        Ask("test/gift");

        Assert.Contains($"\"stat\":{code}", Send("", "test/spend", body));
    }

    /// <summary>Anybody can get a token and then fill the memory with it.</summary>
    [Fact]
    public void A_small_body_that_would_unpack_to_a_huge_one_is_refused_before_it_does()
    {
        // 200 << 20 is 209,715,200 bytes. Being all alike, they shrink under LZ4 to at most a
        // two-hundredth, about 1 MB, which the range check below makes sure of.
        byte[] plain = MessagePackSerializer.Serialize(new byte[200 << 20]);
        byte[] packed = MessagePackSerializer.Serialize(new byte[200 << 20], ResolverChain.Lz4Options);
        Assert.InRange(packed.Length, 0, plain.Length / 200);
        Boot();
        Ask("test/gift");
        // Read after the test has built its own big arrays, so that they don't count against the
        // server.
        long before = GC.GetTotalAllocatedBytes();
        using var call = new HttpCall("POST", Server.Address + "test/spend") { Body = packed };
        call.Headers["Content-Type"] = BCT_MESSAGE_PACK_SERIALIZED;
        call.Headers["Authorization"] = "orvauth " + Server.TokenOf(Session.DefaultSession!.DeviceID!, Session.DefaultSession.SecretKey!);
        call.Send();
        Until(() => call.IsDone);

        Assert.Equal(200, call.Status);
        // Unpacking would allocate at least the full 200 MB, so staying under half of that shows
        // it did not happen. The HTTP status is 200 even so.
        Assert.InRange(GC.GetTotalAllocatedBytes() - before, 0, plain.Length / 2);
    }

    /// <summary>
    /// No Authorization header is sent here. 10,000 bytes pass and 20,000 are too many, even for a
    /// path that doesn't exist, while btl/com/end answers 401 at that same length.
    /// </summary>
    [Theory]
    [InlineData("player/chkplayer", 10_000, 200)]
    [InlineData("player/chkplayer", 20_000, 413)]
    [InlineData("mst/10/master", 20_000, 413)]
    [InlineData("no/such/path", 20_000, 413)]
    [InlineData("btl/com/end", 20_000, 401)]
    public void Whoever_has_no_token_has_to_be_brief(string path, int length, int status)
    {
        using var call = new HttpCall("POST", Server.Address + path) { Body = new byte[length] };
        call.Send();
        Until(() => call.IsDone);

        Assert.Equal(status, call.Status);
    }

    /// <summary>They are packed once for all; only what belongs to the request differs.</summary>
    [Theory]
    [InlineData(false, false, false)]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(true, true, false)]
    [InlineData(true, true, true)]
    public void The_tables_come_whole_every_time(bool packed, bool compressed, bool encrypted)
    {
        byte[] question = packed ? MessagePackSerializer.ConvertFromJson("{\"ticket\":7}") : Encoding.UTF8.GetBytes("{\"ticket\":7}");
        // The key is made from the path with its leading slash and without any session values, so
        // this works without Boot.
        byte[] key = EncryptionHelper.Key(EncryptionHelper.KeyType.APP, "/mst/10/master", null, null);
        // Asking twice shows that sending the tables once leaves them whole for the next request.
        for (int time = 0; time < 2; time++)
        {
            using var call = new HttpCall("POST", Server.Address + "mst/10/master") { Body = encrypted ? EncryptionHelper.Encrypt(question, key)! : question };
            call.Headers["Content-Type"] = (packed ? BCT_MESSAGE_PACK_SERIALIZED : "application/json") + (encrypted ? "+" + BCT_AES_ENCRYPTED : "");
            if (compressed) call.Headers["Accept-Encoding"] = "lz4";
            call.Send();
            Until(() => call.IsDone);
            // The layers come off in reverse order: decrypt first, and only then unpack or read as
            // text.
            byte[] bytes = encrypted ? EncryptionHelper.Decrypt(call.Bytes, key) : call.Bytes;
            string answer = packed ? MessagePackSerializer.ConvertToJson(bytes, compressed ? ResolverChain.Lz4Options : ResolverChain.Options) : Encoding.UTF8.GetString(bytes);

            using var read = System.Text.Json.JsonDocument.Parse(answer);
            Assert.Equal((7, Players.Tables.World.Master.Unit.Length), (read.RootElement.GetProperty("ticket").GetInt32(), read.RootElement.GetProperty("body").GetProperty("Unit").GetArrayLength()));
        }
    }

    [Theory]
    [InlineData("dl/list/a.bin", 200, "hello")]
    [InlineData("dl/none", 404, "")]
    [InlineData("dl/..%2fsecret.txt", 404, "")]
    [InlineData("dl/list", 404, "")]
    public void Downloads_stay_in_their_folder(string path, int status, string text)
    {
        using var call = new HttpCall("GET", Server.Address + path);
        call.Send();
        Until(() => call.IsDone);

        Assert.Equal((status, text), (call.Status, call.Text));
    }

    [Fact]
    public void Nobody_moves_another_players_account()
    {
        Boot();
        Ask("test/gift");
        // Registers a second account with the secret "x". The request below names that secret
        // correctly but carries the token of the first player, and it is refused for that.
        string stranger = Send("", "orvauth/register", "{\"param\":{\"secret_key\":\"x\"}}");
        string id = System.Text.RegularExpressions.Regex.Match(stranger, "\"device_id\":\"(.+?)\"").Groups[1].Value;

        Assert.Contains("\"stat\":5001", Send("", "orvauth/passcode", $"{{\"param\":{{\"device_id\":\"{id}\",\"secret_key\":\"x\"}}}}"));
    }

    /// <summary>Sends a plain request past the client, with the client's token.</summary>
    private string Send(string id, string path, string body, GameServer? server = null)
    {
        server ??= Server;
        using var call = new HttpCall("POST", server.Address + path) { Body = Encoding.UTF8.GetBytes(body) };
        call.Headers["Content-Type"] = "application/json";
        call.Headers["Authorization"] = "orvauth " + server.TokenOf(Session.DefaultSession!.DeviceID!, Session.DefaultSession.SecretKey!);
        // With an empty id the header is left out, and sending the same body again then counts as
        // a new request.
        if (id.Length > 0) call.Headers["X-ORVANE-REQUEST-ID"] = id;
        call.Send();
        Until(() => call.IsDone);
        return call.Text;
    }
}
