/*
 * Takes a button with the Light look through hover, press and disabling, and reads from the drawn
 * items how far each is shifted. Thirty frames let each movement reach its end.
 */
namespace Engine.Tests.Ui;

/// <summary>A plate that answers to the mouse as a whole.</summary>
public class LitTests : UiTest
{
    [Fact]
    public void RisesWithAllThatLiesOnItAndShinesOverIt()
    {
        var plate = Box(Screen(), "Plate", 10, 10, 100, 50);
        Box(plate, "Face", 5, 5, 20, 20).RaycastTarget = false;
        var button = plate.GameObject.Add<Button>();
        (button.Look, button.Sink, button.Glow) = (ControlLook.Light, 2, 0.1f);
        Frame();
        Assert.Equal("Plate Face", Drawn());

        button.Hovered = true;
        Frame(30);
        Assert.Equal("Plate Face Plate", Drawn());
        Assert.Equal([1f, 1f, 1f], Heights());
        // The picture now begins at 11, but the touch area still begins at 10.
        Assert.Equal("Plate", Hits(50, 10.5f)); // the lower edge would slip from under the mouse, and back

        var finger = new PointerInfo(PointerInfo.Left);
        button.OnPointerEnter(finger);
        button.OnPointerDown(finger);
        Frame(30);
        Assert.Equal("Plate Face", Drawn());
        Assert.Equal([-2f, -2f], Heights());

        // The pointer is still down, yet disabling brings everything back to rest.
        button.Interactable = false;
        Frame(30);
        Assert.Equal([0f, 0f], Heights());

        // Both are vertical offsets, so the difference is what the look adds to the transform's
        // own place.
        static float[] Heights() => [.. Canvases.Shown[0].Items.Select(static item => item.Place.M32 - item.Graphic.Transform.ToWorldMatrix.M42)];
    }
}
