/*
 * Exercises `Objects.Copy` and the events a component can hold. Each case builds small trees of
 * game objects, copies one, and compares references by identity to tell a remapped reference from
 * a kept one. The private components and the two serializable types below supply the fields that
 * are copied, remapped or left out.
 */
namespace Engine.Tests;

public sealed class CopyTests : EngineTest
{
    [Fact]
    public void References_into_the_tree_follow_the_copy_and_others_stay()
    {
        var outside = new GameObject("outside").Add<Holder>();
        var top = new GameObject("top").Add<Holder>();
        var child = new GameObject("child").Add<Holder>();
        child.Transform.SetParent(top.Transform);
        top.Other = child;
        // One link points into the tree that will be copied and one points out of it, so both
        // outcomes are checked within the same array.
        top.Links = [new Link { To = child, Pin = 3 }, new Link { To = outside, Pin = 4 }];
        top.Records.Add(new Record { Object = child, Text = "a" });
        // The listener is bound as a method of `child` with its argument. The copy must therefore
        // call `Note` on its own child, and `child.Noted` stays null.
        top.Pressed.Bind(child.Note, "pressed");
        top.Unstored = 5;
        top.Transform.LocalPosition = new Vector3(1, 2, 3);

        var copy = Objects.Copy(top);

        var below = copy.Transform.Child(0).Get<Holder>();
        Assert.Equal("top(Clone)", copy.GameObject.Name);
        Assert.Equal("child", below!.GameObject.Name);
        Assert.Same(below, copy.Other);
        Assert.Same(below, copy.Links[0].To);
        Assert.Same(outside, copy.Links[1].To);
        Assert.Same(below.GameObject, copy.Records[0].Object);
        Assert.NotSame(top.Records[0], copy.Records[0]);
        // The source field is null, yet the copy holds an empty string: null strings do not
        // survive copying as null.
        Assert.Equal("", copy.Empty);
        Assert.Equal(0, copy.Unstored);
        Assert.Equal(new Vector3(1, 2, 3), copy.Transform.LocalPosition);

        copy.Pressed.Invoke();
        Assert.Equal("pressed", below.Noted);
        Assert.Null(child.Noted);
    }

    [Fact]
    public void A_lambda_can_not_be_stored()
    {
        var holder = new GameObject("holder").Add<Holder>();
        Assert.Throws<ArgumentException>(() => holder.Pressed.Bind(() => { }));
    }

    [Fact]
    public void A_listener_that_fails_does_not_silence_the_next()
    {
        var pressed = new BoundEvent<int>();
        int heard = 0;
        pressed.Add(static _ => throw new InvalidOperationException("bad"));
        pressed.Add(value => heard = value);
        pressed.Invoke(5);
        // The first listener throws and adds one entry to `Errors`; the second still receives 5.
        Assert.Equal((5, 1), (heard, Errors.Count));
    }

    [Fact]
    public void A_copy_that_fails_leaves_no_trace_in_later_ones()
    {
        var source = new GameObject("source");
        source.Add<Unwilling>();
        var holder = new GameObject("holder").Add<Unwilling>();
        holder.Target = source;
        // Set only after both components exist, because their constructor throws while the flag is
        // on.
        Unwilling.Refuses = true;
        Assert.ThrowsAny<Exception>(() => Objects.Copy(source));
        Unwilling.Refuses = false;
        // `source` lies outside the tree of `holder`, so the reference must stay. Had the failed
        // copy left its mapping behind, `Target` could point to a half-made object instead.
        Assert.Same(source, Objects.Copy(holder).Target);
    }

    private sealed class Unwilling : Component
    {
        public static bool Refuses;

        public GameObject? Target;

        public Unwilling()
        {
            if (Refuses) throw new InvalidOperationException("refused");
        }
    }

    private sealed class Holder : Component
    {
        public Holder? Other;
        public Link[] Links = [];
        public List<Record> Records = [];
        public BoundEvent Pressed = new();
        public string? Empty = null;
        [NonSerialized] public int Unstored;
        [NonSerialized] public string? Noted;

        public void Note(string text) => Noted = text;
    }

    [Serializable]
    private struct Link
    {
        public Holder? To;
        public int Pin;
    }

    [Serializable]
    private sealed class Record
    {
        public GameObject? Object;
        public string Text = "";
    }
}
