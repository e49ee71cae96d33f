/*
 * Checks that LastingWriter swallows the IOException of a terminal that is gone and writes again
 * once it is back; the line logged in between is lost, not caught up on.
 */
using System.Text;

namespace Engine.Tests;

public sealed class LogTests : EngineTest
{
    [Fact]
    public void A_log_that_cannot_be_written_stops_nobody_and_goes_on_when_it_can()
    {
        var terminal = new Terminal { IsGone = true };
        EngineLog.Output = new LastingWriter(terminal);
        EngineLog.Info("one");
        terminal.IsGone = false;
        EngineLog.Info("two");
        Assert.Equal("[Message] two" + Environment.NewLine, terminal.ToString());
    }

    private sealed class Terminal : StringWriter
    {
        public bool IsGone { get; set; }

        public override void Write(string? value)
        {
            if (IsGone) throw new IOException("Input/output error");
            base.Write(value);
        }
    }
}
