/*
 * Runs tasks made of C# iterators through the inherited Frame and checks when their steps resume
 * and what their endings release. The iterators are local functions that write to a log captured
 * from the test, so order and frame can be compared as text. The clock test between them flips
 * Clock.Stepped, which is shared state, and leaves it as it was.
 */
using System.Collections;

namespace Engine.Tests;

public sealed class TaskTests : EngineTest
{
    [Fact]
    public void Steps_follow_their_waits()
    {
        var owner = new GameObject("owner").Add<Probe>();
        var log = new List<string>();
        int first = Clock.Frame;

        owner.StartTask(Work());
        Assert.Equal(["start 0"], log);
        Frame(8);

        Assert.Equal(["start 0", "nested 1", "after nested 2", "after time 5", "end of frame 5", "after other 6"], log);

        // StartTask runs the first step before it returns, hence frame 0. Nested starts in the
        // frame that reaches it, the 0.25 seconds last from frame 2 to 5, EndOfFrame resumes still
        // within frame 5, and waiting for a task already stopped costs one frame.
        IEnumerator Work()
        {
            Log("start");
            yield return null;
            yield return Nested();
            Log("after nested");
            yield return WaitFor.Seconds(0.25f);
            Log("after time");
            yield return WaitFor.EndOfFrame;
            Log("end of frame");
            var other = owner.StartTask(Nothing());
            other.Stop();
            yield return other;
            Log("after other");
        }

        IEnumerator Nested()
        {
            Log("nested");
            yield return "anything else waits a frame";
        }

        IEnumerator Nothing()
        {
            yield return WaitFor.Seconds(1000);
        }

        void Log(string what) => log.Add($"{what} {Clock.Frame - first}");
    }

    [Fact]
    public void Real_time_never_goes_back_when_frames_take_it_over()
    {
        bool was = Clock.Stepped;
        // Crosses the switch twice in each direction, beginning with a real change and ending on
        // the value found.
        foreach (bool stepped in new[] { !was, was, !was, was })
        {
            float before = Clock.Real;
            Clock.Stepped = stepped;
            Assert.True(Clock.Real >= before, $"{before} became {Clock.Real}.");
        }
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("inactive")]
    [InlineData("destroyed")]
    [InlineData("itself")]
    [InlineData("fails")]
    public void Any_ending_releases_what_the_steps_hold_once_and_from_within(string how)
    {
        var owner = new GameObject("owner").Add<Probe>();
        var log = new List<string>();
        // Declared ahead because Inner captures it. Inner reads it only after its first wait, when
        // StartTask has returned and the assignment is done.
        GameTask? task = null;
        task = owner.StartTask(Outer());

        if (how == "stop") task.Stop();
        if (how == "inactive") owner.GameObject.SetActive(false);
        if (how == "destroyed") Objects.DestroyNow(owner);
        Frame(3);

        Assert.Equal(["inner", "outer"], log);
        Assert.True(task.IsDone);

        IEnumerator Outer()
        {
            try
            {
                yield return Inner();
                log.Add("never reached");
            }
            finally
            {
                log.Add("outer");
            }
        }

        IEnumerator Inner()
        {
            try
            {
                yield return null;
                if (how == "itself") task!.Stop();
                if (how == "fails") throw new InvalidOperationException();
                // Inner yields four times against three frames, so without an ending neither
                // finally block would run and the log would stay empty.
                yield return null;
                yield return null;
                yield return null;
            }
            finally
            {
                log.Add("inner");
            }
        }
    }
}
