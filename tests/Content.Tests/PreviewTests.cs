/*
 * Opens the preview scene, picks a camera clip through its controls and compares the clip's
 * playback with that of the unit. Frames are run by a Visitor, and the scene must have a moving
 * unit before the cameras are chosen.
 */
using VIDA;

namespace Content.Tests;

/// <summary>The scene in which clips are looked at.</summary>
public sealed class PreviewTests : WorldTest
{
    public override void Dispose()
    {
        base.Dispose();
        GameLoop.Reset();
    }

    [Fact]
    public void A_clip_plays_under_cameras_that_last_as_long()
    {
        var visitor = new Visitor { Patience = 2_000 };
        SystemInstance.Instance.Ensure();
        visitor.Frames(1);
        LoadTables();
        var load = SceneManager.LoadAsync("UnitPreview")!;
        visitor.Until("The scene opens", () => load.IsDone);
        var controls = Objects.First<PreviewControls>()!;
        visitor.Until("Somebody moves", static () => Objects.First<PreviewUnitController>()?.IsAnimationPlaying(PreviewUnitController.SLOT0) == true);

        // This entry is the clip great_blow, awaited below.
        controls.Cameras.Selection = 1;
        controls.ThroughCamera.IsOn = true;
        var unit = Objects.First<PreviewUnitController>()!;
        var cameras = unit.mCameraPos.Get<ClipPlayer>()!;
        visitor.Until("The cameras move", () => cameras[PreviewUnitController.SLOT0]?.Clip!.Name == "great_blow");
        // The cameras are stretched to the unit's clip: a length of 2 seconds gives a speed of
        // 0.5, at which one second of camera clip lasts 2.
        Assert.Equal(1 / unit.GetLength(PreviewUnitController.SLOT0), cameras[PreviewUnitController.SLOT0]!.Speed, 0.001);
        var before = Camera.Main!.Transform.Position;
        visitor.Frames(30);
        Assert.NotEqual(before, Camera.Main!.Transform.Position);
        Assert.Empty(Errors);

        // Comes last because it gathers an error on purpose, which would spoil the check for none
        // above.
        unit.OnEventStart(new ToggleCamera { CameraID = 2 }, 1);
        Assert.Contains(Errors, static line => line.Contains("Invalid CameraID: 2"));
    }
}
