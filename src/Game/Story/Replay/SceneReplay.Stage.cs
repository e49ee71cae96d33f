/*
 * Runs a scene that needs a camera, with a skip button that the flow graph provides. PlayOnStage
 * sends named local events to have the button made, enabled, disabled and removed, and Activated
 * answers through two flags: one pin clears canvasCreating, the other sets skip. The loop reads
 * those flags once a frame until the scene stops playing.
 */
using System.Collections;

namespace VIDA;

// Scenes with figures need a camera, which this room hasn't got, and are cut short by a button of the replay's own.
public partial class SceneReplay
{
    public const int PIN_ID_SKIP = 0, PIN_ID_SKIP_CANVAS_CREATED = 1;
    public const string CREATE_SKIP_CANVAS = "CREATE_SKIP_CANVAS", DESTROY_SKIP_CANVAS = "DESTROY_SKIP_CANVAS";
    public const string ENABLE_SKIP_BUTTON = "ENABLE_SKIP", DISABLE_SKIP_BUTTON = "DISABLE_SKIP";
    private const string StagedSuffix = "_3d";

    private bool skip, canvasCreating;

    private IEnumerator PlayOnStage(EventScript.Sequence scene)
    {
        foreach (var offer in scene.Actions.OfType<OfferSkipAction>()) offer.Skip = true;
        var eye = new GameObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        (eye.Near, eye.Far) = (1, 120);
        RenderPipeline.Setup(eye);
        CreateSkipCanvas();
        while (canvasCreating) yield return null;
        // A press from before the scene's first frame doesn't count.
        skip = false;
        // Beginning with null, the first pass differs from either answer and so sends one of the
        // two events.
        for (bool? could = null; scene.IsPlaying;)
        {
            bool can = scene.ReplaySkipButtonEnable();
            if (can != could && can) EnableSkipButton();
            else if (can != could) DisableSkipButton();
            could = can;
            // A press while skipping isn't allowed is dropped, not kept for later.
            if (skip && can) scene.OnQuitImmediate();
            skip = false;
            yield return null;
        }
        EventScript.ActiveButtons(false);
        DestroySkipCanvas();
        FadeController.Instance.FadeTo(Color.Black, 0, 0);
        Objects.Destroy(eye.GameObject);
    }

    private void CreateSkipCanvas()
    {
        // Set before the event goes out: if the pin answers at once, setting it afterwards would
        // leave PlayOnStage waiting forever.
        canvasCreating = true;
        Tell(CREATE_SKIP_CANVAS);
    }

    private void DestroySkipCanvas() => Tell(DESTROY_SKIP_CANVAS);

    private void EnableSkipButton()
    {
        Tell(ENABLE_SKIP_BUTTON);
        EventScript.ActiveButtons(true);
    }

    private void DisableSkipButton()
    {
        Tell(DISABLE_SKIP_BUTTON);
        EventScript.ActiveButtons(false);
    }

    private void Tell(string name) => FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, name);
}
