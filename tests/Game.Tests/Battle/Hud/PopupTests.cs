using VIDA.Tests.Battle.Figures;

namespace VIDA.Tests.Battle.Hud;

public class PopupTests : FigureTest
{
    [Fact]
    public void What_is_told_of_a_figure_goes_along_with_it_and_stays_when_it_is_gone()
    {
        var (pushed, bystander) = (Figure(), Figure(new(2, 0, 0)));
        var (scene, camera) = Stage();
        var (own, others) = (Place(scene.PopupHpHealNumber(pushed, 40)), Place(scene.PopupHpHealNumber(bystander, 5)));

        scene.LayoutPopups(camera);
        Assert.True(own.AnchoredPosition.X < others.AnchoredPosition.X);
        pushed.Transform.Position = new(4, 0, 0);
        scene.LayoutPopups(camera);
        var place = own.AnchoredPosition;
        Assert.True(place.X > others.AnchoredPosition.X);

        Objects.DestroyNow(pushed.GameObject);
        scene.LayoutPopups(camera);
        Assert.Equal(place, own.AnchoredPosition);

        static RectTransform Place(GameObject? popup) => (RectTransform)popup!.Transform;
    }

    [Fact]
    public void A_number_lies_on_the_struck_and_not_on_whoever_stands_behind()
    {
        var (struck, behind) = (Figure(), Figure(new(0, 0, 1)));
        var (scene, camera) = Stage();
        (camera.Transform.Position, camera.Transform.Rotation) = (new(0, 8, -8), Angles.Euler(45, 0, 0));
        var number = scene.PopupHpHealNumber(struck, 40)!;

        scene.LayoutPopups(camera);

        Assert.True(Away(struck) < Away(behind) / 2);

        float Away(TacticsUnitController figure) => Vector2.Distance(
            camera.ToScreen(Vector3.Lerp(figure.Transform.Position, figure.UIDispPosition, 0.5f)).AsVector2(), number.Transform.Position.AsVector2());
    }

    [Fact]
    public void Numbers_shrink_with_those_far_away_and_can_still_be_read()
    {
        var (scene, camera) = Stage();
        float[] widths = [.. new[] { 0, 8, 30, 90 }.Select(z => scene.PopupHpHealNumber(Figure(new(0, 0, z)), 750)!.Get<DamagePopup>()!).ToArray().Select(number =>
        {
            scene.LayoutPopups(camera);
            return number.Width;
        })];
        Assert.True(widths[0] > widths[1] && widths[1] > widths[2]);
        Assert.Equal(widths[2], widths[3]);
    }

    [Fact]
    public void On_the_struck_a_word_stands_above_the_number_and_what_changes_below_it()
    {
        var struck = Figure();
        var (scene, camera) = Stage();
        scene.mWeakPopup = scene.mConditionChangeEffectTemplate = new GameObject("Line", typeof(RectTransform));
        scene.PopupWeak(struck.UIDispPosition, 0);
        scene.PopupConditionChange(struck.UIDispPosition, EUnitCondition.Poison | EUnitCondition.Stun);
        scene.PopupHpHealNumber(struck, 40);

        scene.LayoutPopups(camera);

        Transform word = scene.mPopups[0].Popup.Transform, lines = scene.mPopups[1].Popup.Transform, number = scene.mPopups[2].Popup.Transform;
        float[] heights = [word.Position.Y, number.Position.Y, lines.Child(0).Position.Y, lines.Child(1).Position.Y];
        Assert.All(heights.Zip(heights[1..]), static pair => Assert.True(pair.First > pair.Second + 10));
    }

    [Theory]
    [InlineData(1, 20)]
    [InlineData(2, 60)]
    public void The_number_of_whoever_stands_behind_somebody_comes_out_above(byte size, float least)
    {
        var before = Foe();
        before.UnitParam.sw = before.UnitParam.sh = size;
        var (hidden, beside) = (Figure(new(0, 0, 2)), Figure(new(2, 0, 2)));
        Figure(unit: before);
        var (scene, camera) = Stage();
        float[] heights = [.. new[] { hidden, beside }.Select(figure => (RectTransform)scene.PopupHpHealNumber(figure, 750)!.Transform).ToArray().Select(number =>
        {
            scene.LayoutPopups(camera);
            return number.AnchoredPosition.Y;
        })];
        Assert.True(heights[0] > heights[1] + least);
    }

    [Fact]
    public void The_number_of_whoever_stands_before_a_large_unit_lies_at_their_feet()
    {
        var large = Foe();
        large.UnitParam.sw = large.UnitParam.sh = 2;
        TacticsUnitController[] figures = [Figure(new(0, 0, -2)), Figure(new(2, 0, -2))];
        Figure(unit: large);
        var (scene, camera) = Stage();
        (camera.Transform.Position, camera.Transform.Rotation) = (new(0, 3, -10), Angles.Euler(15, 0, 0));
        float[] heights = [.. figures.Select(figure => (RectTransform)scene.PopupHpHealNumber(figure, 190)!.Transform).ToArray().Select(number =>
        {
            scene.LayoutPopups(camera);
            return number.AnchoredPosition.Y;
        })];
        Assert.True(heights[0] < heights[1] - 10);
    }

    [Fact]
    public void Numbers_of_neighbours_stand_above_each_other_the_nearest_lowest()
    {
        TacticsUnitController[] struck = [Figure(new(0.2f, 0, 0.4f)), Figure(), Figure(new(0.4f, 0, 0.8f))];
        var (scene, camera) = Stage();
        float[] heights = [.. struck.Select(figure => scene.PopupHpHealNumber(figure, 467)!).ToArray().Select(number =>
        {
            scene.LayoutPopups(camera);
            return ((RectTransform)number.Transform).AnchoredPosition.Y;
        })];

        Assert.True(heights[0] - heights[1] >= 40);
        Assert.True(heights[2] - heights[0] >= 40);
    }

    [Fact]
    public void Numbers_side_by_side_keep_a_gap_and_come_one_after_another()
    {
        TacticsUnitController[] struck = [Figure(), Figure(new(1.2f, 0, 0.1f))];
        var (scene, camera) = Stage();
        RectTransform[] numbers = [.. struck.Select(figure => (RectTransform)scene.PopupHpHealNumber(figure, 112)!.Transform)];

        scene.LayoutPopups(camera);
        Assert.True(numbers[1].AnchoredPosition.X - numbers[0].AnchoredPosition.X > numbers[0].Get<DamagePopup>()!.Width + 10);
        Assert.InRange(numbers[1].AnchoredPosition.Y - numbers[0].AnchoredPosition.Y, -5, 5);
        Assert.Equal([true, false], numbers.Select(static number => number.GameObject.Active));
        Step(0.2f);
        Assert.True(numbers[1].GameObject.Active);
    }

    [Fact]
    public void A_sign_that_touches_another_rises_a_little_and_does_not_go_down_to_somebody_else()
    {
        Rect[] rooms = [new(0, 0, 40, 20), new(30, 70, 40, 20), new(0, 85, 40, 20)]; // the last touches the second
        var signs = Array.ConvertAll(rooms, static room => new SignSpacing.Sign[] { new(Figure(), new GameObject(), room, IsNumber: true, HasNumber: true) });
        Assert.Equal(new Vector2(0, 5.5f), new SignSpacing().Space(signs).Last().Way);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_changes_for_whoever_stands_behind_stays_clear_of_the_nearer_signs(bool areStruck)
    {
        TacticsUnitController[] figures = [Figure(), Figure(new(0.1f, 0, 0.4f))];
        var (scene, camera) = Stage();
        var line = new GameObject("Line", typeof(RectTransform));
        line.Add<Label>().Text = "Quickened";
        scene.mConditionChangeEffectTemplate = line;
        if (areStruck)
            foreach (var figure in figures) scene.PopupHpHealNumber(figure, 467);
        foreach (var figure in figures) scene.PopupConditionChange(figure.UIDispPosition, EUnitCondition.Fast | EUnitCondition.Stun);

        scene.LayoutPopups(camera);

        float[] heights = [.. scene.mPopups.Select(static sign => ((RectTransform)sign.Popup.Transform).AnchoredPosition.Y)];
        Assert.True(heights[1] - heights[0] > (areStruck ? 40 : 50)); // a number, or two lines
        if (!areStruck) return;
        Assert.InRange(heights[0] - heights[2], 20, 100); // all that is told of one figure stays together
        Assert.InRange(heights[3] - heights[1], 20, 100); // but above the number, since the nearer one lies below it
    }

    [Fact]
    public void A_gauge_comes_out_from_behind_the_plates_above()
    {
        var far = Figure(unit: Foe());
        var (scene, camera) = Stage();
        far.InitHPGauge(scene.OverlayCanvas, new GameObject("Gauge", typeof(RectTransform)).Add<UnitGauge>());
        camera.FieldOfView = 60;
        camera.Transform.Position = far.CenterPosition + new Vector3(0, -0.55f, -4);

        scene.LayoutGauges(camera);

        float height = ((RectTransform)scene.OverlayCanvas!.Transform).Rect.Height;
        Assert.InRange(far.HPGaugeTransform!.AnchoredPosition.Y / height, camera.ToViewport(far.CenterPosition).Y, 0.78f);
        Assert.True(camera.ToViewport(far.UIDispPosition + Vector3.UnitY * 0.5f).Y > 0.78f); // where it would lie otherwise
    }

    [Fact]
    public void Without_a_gauge_notes_come_closer_to_the_head()
    {
        var (hurt, missed) = (Figure(unit: Foe()), Figure(new(2, 0, 0)));
        var (scene, camera) = Stage();
        hurt.InitHPGauge(scene.OverlayCanvas, new GameObject("Gauge", typeof(RectTransform)).Add<UnitGauge>());
        scene.mNotePopup = new GameObject("Note", typeof(RectTransform));
        scene.PopupNote(hurt, "");
        scene.PopupNote(missed, "");
        scene.LayoutPopups(camera);
        float[] heights = [.. scene.mPopups.Select(static note => ((RectTransform)note.Popup.Transform).AnchoredPosition.Y)];
        Assert.True(heights[1] < heights[0] - 20);
    }

    [Fact]
    public void Digits_are_as_wide_as_they_are_drawn_without_their_shadow()
    {
        var popup = new GameObject("Number", typeof(RectTransform)).Add<DamagePopup>();
        popup.DigitSprites = [.. Enumerable.Repeat(new Sprite(new Texture2D(100, 120)) { PixelsPerUnit = 200, Outside = new(10, 20, 10, 0) }, 10)];
        popup.Value = 40;
        Step(0.05f);
        Assert.Equal([new(40, 50), new(40, 50)], popup.AllInChildren<Image>().Select(static digit => ((RectTransform)digit.Transform).SizeDelta));
    }

    private Unit Foe()
    {
        LoadMaster();
        return Rovan(EUnitSide.Enemy);
    }

    private static (SceneBattle Scene, Camera Camera) Stage()
    {
        var camera = new GameObject("Camera").Add<Camera>();
        camera.Transform.Position = new(0, 1, -10);
        var scene = new GameObject("Scene").Add<SceneBattle>();
        scene.InitTouchArea();
        scene.mHpHealTemplate = new GameObject("Number", typeof(RectTransform)).Add<DamagePopup>();
        return (scene, camera);
    }
}
