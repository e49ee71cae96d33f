using Tracewell;

namespace Server.Tests;

public class JournalTests : ClientTest
{
    protected override string Journal => Path.Combine(Paths.Cache, "journal");

    [Fact]
    public void What_clients_tell_of_themselves_is_written_down_for_developers()
    {
        string folder = Directory.CreateDirectory(Paths.Cache + "/told").FullName;
        Boot();

        foreach (string record in (string[])["[1]", "[2]"])
        {
            File.WriteAllText($"{folder}/{Guid.NewGuid()}", record);
            new LogSender(folder).Emit(Vrn.SDK.Configuration.Env!.LogCollectionActionLogUrl);
        }

        Assert.Empty(Directory.GetFiles(folder));
        Assert.Equal(["[1]", "[2]"], File.ReadAllLines(Journal + "/action.jsonl"));
    }
}
