/*
 * Measures how long it takes to copy a window of 200 objects, to build it by code and to load it
 * from its written form. Screen builds the window, which serves as the model for the copies and as
 * the content of the file. The window is built and written while IsPlaying is off, and the
 * measurements run with it on.
 */
using VIDA;

namespace Bench;

/// <summary>Copies a screen of 200 objects, and loads it from its file.</summary>
internal static class ObjectBench
{
    public static void Run()
    {
        Application.IsPlaying = false;
        var window = Screen();
        // A problem while writing stops the bench, so an incomplete file is never measured.
        byte[] file = ObjectFileWriter.Write([window], static problem => throw new InvalidOperationException(problem));
        Application.IsPlaying = true;

        var parent = new GameObject("Screen", typeof(RectTransform), typeof(Canvas));
        // Each copy is removed within the same call, so the parent does not fill up over the 3,000
        // calls.
        Measure.Time("copy a screen of 200 objects and remove it", 1, 500, () => Objects.DestroyNow(Objects.Copy(window, parent.Transform)));
        // Objects under an inactive parent are not active themselves, so the copies are not woken.
        parent.Active = false;
        Measure.Time("the same without waking it", 1, 500, () => Objects.DestroyNow(Objects.Copy(window, parent.Transform)),
            ("building it by code", static () => Objects.DestroyNow(Screen())));
        Measure.Time($"load it from its file ({file.Length / 1024} KB)", 3, 100, () => ObjectFile.Open(file).Build());
    }

    private static GameObject Screen()
    {
        var window = new GameObject("Window", typeof(RectTransform));
        // 66 rows of three objects make 198; the window and its title bring it to 200.
        for (int row = 0; row < 66; row++)
        {
            var panel = Add<Image>(window, "row");
            panel.GameObject.Add<ButtonEvent>().events.Add(new ButtonEvent.Event { eventName = "TAP" });
            Add<Image>(panel!, "icon");
            Add<Label>(panel!, "text").Text = "Unit";
        }
        Add<Label>(window, "title");
        var entry = window.Add<FlowNode_Input>();
        entry.OutputLinks = [new FlowNode.Link { Dest = window.Add<FlowNode_Output>(), SrcPinID = 1, DestPinID = 1 }];
        return window;
    }

    private static T Add<T>(GameObject parent, string name) where T : Component
    {
        var rect = new GameObject(name).Add<RectTransform>();
        rect.SetParent(parent.Transform, keepWorld: false);
        return rect.GameObject.Add<T>();
    }
}
