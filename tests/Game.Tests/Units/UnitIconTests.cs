/*
 * Checks that a copied UnitIcon shows its picture once a unit is bound, although it was copied
 * while hidden.
 */
namespace VIDA.Tests;

public sealed class UnitIconTests : GameTest
{
    [Fact]
    public void A_copy_of_a_face_that_was_empty_shows_who_is_bound_to_it()
    {
        var face = Templates.Make("face", static template => template.Add<UnitIcon>().Icon = template.Below("icon", typeof(RectTransform)).Add<RawImage>()).Get<UnitIcon>()!;
        // With nothing bound, updating hides the picture, and the copy starts from that state.
        face.UpdateValue();
        Assert.False(face.Icon!.GameObject.Active);

        var copy = Objects.Copy(face);
        DataSource.Bind(copy.GameObject, new UnitParam());
        copy.UpdateValue();
        Assert.True(copy.Icon!.GameObject.Active);
    }
}
