/*
 * Checks that interface particles are drawn on their canvas even outside their small rectangle,
 * and that a one-shot effect lives on only while particles below it can be seen. Both tests let
 * five frames pass before they look.
 */
namespace VIDA.Tests.Ui;

public class ParticleTests : GameTest
{
    [Fact]
    public void Particles_are_drawn_though_they_leave_their_rectangle()
    {
        var canvas = new GameObject("Canvas").Add<Canvas>();
        var rect = new GameObject("Sparks").Add<RectTransform>();
        rect.SetParent(canvas.Transform, false);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(50, 50), new(10, 10));
        var sparks = rect.GameObject.Add<UIParticleSystem>();

        Frame(5);

        // Looks in the canvas's list of drawn items, since living particles alone would not prove
        // that they are drawn.
        Assert.Contains(canvas.Drawn!.Items, item => item.Graphic == sparks);
        Assert.True(sparks.particleCount > 0);
    }

    /// <summary>Sparks without an end that are switched off would keep the effect for ever.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_effect_lasts_as_long_as_what_is_seen_of_it(bool seen)
    {
        var effect = new GameObject("Effect");
        effect.Add<OneShotParticle>();
        var sparks = new GameObject("Sparks").Add<UIParticleSystem>();
        sparks.Transform.SetParent(effect.Transform, false);
        // Inactive sparks do not count, so the effect has destroyed itself within the five frames.
        sparks.GameObject.SetActive(seen);

        Frame(5);

        Assert.Equal(seen, effect.Exists());
    }
}
