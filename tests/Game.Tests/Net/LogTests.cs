/*
 * Checks the way of a log record from its JSON text to its delivery, and the report made when two
 * battles no longer agree. A backend's Write turns a Log into text, a logger served by LogWorker
 * puts records into files, and LogSender posts the files in a folder and deletes them. Answer
 * supplies the address of a small server on this machine that replies once.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Tracewell;

namespace VIDA.Tests.Net;

public class LogTests : GameTest
{
    private static readonly Guid Id = new("0123456789abcdef0123456789abcdef");

    private string Folder { get; } = Directory.CreateDirectory(Paths.Cache + "/logs").FullName;

    [Fact]
    public void Records_are_plain_ascii_json()
    {
        var log = new Log(Id, "login", DateTime.UnixEpoch.AddSeconds(1.5), LogLevel.Info, new UserInfo { ["message"] = "é\"😀\\u00AB" }, "dev");

        // The message ends in a typed backslash and u00AB. Its backslash is doubled, so it stays
        // text, unlike the escapes made for é and for the two halves of the emoji.
        Assert.Equal("[{\"id\":\"01234567-89ab-cdef-0123-456789abcdef\",\"tag\":\"application.login\",\"timestamp\":1.5,\"log_level\":\"Info\"," +
            "\"device_id\":\"dev\",\"os\":\"android\",\"platform\":null,\"log_version\":2,\"user_info\":{\"message\":\"\\u00e9\\\"\\ud83d\\ude00\\\\u00AB\"}}]",
            new LogCollectionBackend().Write("application", log));
        // Here the record travels as a string within body, so its quotes are escaped once more.
        Assert.Contains("\"body\":\"{\\\"id\\\":\\\"01234567", new ClientLogsBackend().Write("application", log));
    }

    [Fact]
    public void A_report_of_battles_that_drifted_apart_names_the_units_that_differ_and_the_orders_that_matter()
    {
        var orders = new SceneBattle.MultiSendLogBuffer();
        orders.Add(new SceneBattle.MultiPlayRecvData { b = 3, uid = 1, c = [2, 2] });
        // The arrays are read by the same index: 6 goes with 5 and "SK_A" and is logged as
        // ENTRY_BATTLE. For 12 the other two have run out, so it gets -1 and an empty text, and
        // its number for a name. The 2s and the 3 are left out.
        orders.Add(new SceneBattle.MultiPlayRecvData { b = 4, uid = 2, c = [3, 6, 12], u = [0, 5], s = ["", "SK_A"] });
        var report = new SequenceErrorSendLogMessage();

        // The longest array sets the number of units, so the first side has three, the last with 0
        // hp. Only the second unit differs; the third, which the other side lacks, is not in the
        // diff.
        report.Add(new SceneBattle.MultiPlayCheck { hp = [9, 8], gx = [1, 2, 3] }, new SceneBattle.MultiPlayCheck { hp = [9, 7], gx = [1, 2] });
        report.AddLog(orders);

        var pack = Assert.Single(report.message.messages);
        Assert.Equal([9, 8, 0], pack.my.units.Select(static unit => unit.hp));
        Assert.Equal([(8, 7)], pack.diff.Select(static pair => (pair.my.hp, pair.host.hp)));
        Assert.Equal([("ENTRY_BATTLE", 4, 5, "SK_A"), ("12", 4, -1, "")], report.message.logs.Select(static log => (log.c, log.turn, log.ti, log.s)));
        // AddLog takes the orders out of the buffer.
        Assert.Null(orders.Get());
        Assert.StartsWith("""{"questId":"","messages":[{"diff":[{"my":{"iname":"","iid":0,"hp":8,""", RecordJson.Write(report.message));
    }

    [Theory]
    [InlineData("HTTP/1.1 200 OK", 0)]
    [InlineData("HTTP/1.1 500 Broken", 0)] // refused is refused
    [InlineData("", 1)] // nobody there: tried again later
    public void A_written_record_goes_once_a_server_has_answered(string answer, int left)
    {
        File.WriteAllText($"{Folder}/{Id}", "[]");

        new LogSender(Folder).Emit(Answer(answer));

        // Counted straight after Emit, which therefore has to wait for the answer itself.
        Assert.Equal(left, Directory.GetFiles(Folder).Length);
    }

    [Fact]
    public void Without_an_address_records_are_dropped_but_not_before_it_is_known()
    {
        File.WriteAllText($"{Folder}/{Id}", "[]");
        var sender = new LogSender(Folder);

        // Null means the address is not known yet, so the file stays; an empty one means there is
        // none, so the file goes.
        sender.Emit(null);
        Assert.Single(Directory.GetFiles(Folder));
        sender.Emit("");
        Assert.Empty(Directory.GetFiles(Folder));
    }

    [Fact]
    public void Without_a_place_for_its_files_a_record_is_lost_and_the_next_may_be_kept()
    {
        string place = $"{Folder}/taken";
        File.WriteAllText(place, "");
        var backend = new LogCollectionBackend();
        backend.Init("tessaril", place, new GameObject());
        var logger = backend.CreateLogger("application");

        // A file stands where the folder should be. Serve must get over that without an exception
        // and leave the logger fit to write once the place is free.
        LogWorker.Serve(logger);
        File.Delete(place);
        logger.Post("login", LogLevel.Info, "message", "");
        LogWorker.Serve(logger);

        Assert.Single(Directory.GetFiles(place, "*", SearchOption.AllDirectories));
    }

    private static string Answer(string line)
    {
        if (line.Length == 0) return "http://127.0.0.1:9/"; // a port that the system gives to nobody
        // Port 0 lets the system choose a free one, which can be read only after Start.
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        string address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
        // Runs in the background, since the caller still has to send the request that this waits
        // for.
        Task.Run(async () =>
        {
            using var client = await listener.AcceptTcpClientAsync();
            _ = await client.GetStream().ReadAsync(new byte[4096]);
            // The empty length and the close tell the client that the answer is complete.
            await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(line + "\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"));
            listener.Stop();
        });
        return address;
    }
}
