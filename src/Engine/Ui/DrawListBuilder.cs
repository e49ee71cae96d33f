/*
 * Flattens the object tree below a canvas into DrawnGraphic entries, parents before children, so
 * later ones lie in front. Build starts the top canvas's list and Visit goes down recursively,
 * handing clip, alpha, touch flags and shift on by value, so that siblings don't affect each
 * other. A nested canvas with OverrideSorting gets a list of its own. Show drops what lies outside
 * the clip and builds dirty shapes.
 */
namespace Engine;

/// <summary>Walks through the tree of a screen canvas and lists what it shows.</summary>
internal static class DrawListBuilder
{
    /// <summary>What objects inherit from those above.</summary>
    private readonly record struct Inherited(Canvas Top, DrawList List, Rect Clip, float Alpha, bool Blocks, bool Raycaster, Vector2 Shift);

    public static void Build(Canvas top)
    {
        var screen = new Rect(Vector2.Zero, Viewport.Size);
        Visit(top.Transform, new Inherited(top, Begin(top), screen, 1, true, false, default));
    }

    private static DrawList Begin(Canvas canvas)
    {
        if (canvas.Drawn is not { } list)
        {
            // Only a new list calls for a resort; later builds refill the same one and raise its
            // version.
            canvas.Drawn = list = new DrawList(canvas);
            Canvases.Resort();
        }
        list.Items.Clear();
        list.Version++;
        return list;
    }

    private static void Visit(Transform at, in Inherited from)
    {
        var owner = at.Owner;
        if (!owner.Runs || owner.IsLeaving) return;
        var now = from;
        ClipArea? clip = null;
        Selectable? lit = null;
        int graphics = 0;
        var components = owner.Components;
        // These components are read before a graphic is shown, so a group counts even when it
        // stands after the graphic.
        for (int i = 1; i < components.Count; i++)
        {
            var c = components[i];
            switch (c)
            {
                case Graphic when c.Running:
                    graphics++;
                    break;
                case CanvasGroup group when c.Running:
                    now = group.IgnoreParentGroups
                        ? now with { Alpha = group.Alpha, Blocks = group.BlocksRaycasts }
                        : now with { Alpha = now.Alpha * group.Alpha, Blocks = now.Blocks && group.BlocksRaycasts };
                    break;
                case Selectable { Look: ControlLook.Light, Rise: not 0 } control:
                    lit = control;
                    // The rise is a distance in the control's own space; as a direction it takes
                    // on scale and rotation but no translation.
                    now = now with { Shift = now.Shift + Vector2.TransformNormal(new(0, control.Rise), Flat(at.ToWorldMatrix)) };
                    break;
                case ClipArea area when c.Running:
                    clip = area;
                    break;
                case Raycaster:
                    now = now with { Raycaster = c.Running };
                    break;
                case Canvas canvas when !ReferenceEquals(canvas, from.Top):
                    // A nested canvas that is off hides its whole subtree.
                    if (!canvas.Running) return;
                    if (canvas.OverrideSorting)
                    {
                        // The new list starts with the whole screen as clip, but alpha, touch
                        // flags and shift still come from above.
                        now = now with { List = Begin(canvas), Clip = new Rect(Vector2.Zero, Viewport.Size) };
                    }
                    else if (canvas.Drawn is not null)
                    {
                        canvas.Drawn = null;
                        Canvases.Resort();
                    }
                    break;
            }
        }
        if (at is RectTransform rect)
        {
            rect.Sheet = from.Top;
            for (int i = 1; graphics > 0 && i < components.Count; i++)
            {
                if (components[i] is not Graphic { Running: true } graphic) continue;
                graphics--;
                try
                {
                    Show(graphic, rect, now);
                }
                catch (Exception e)
                {
                    EngineLog.Exception(e, graphic);
                }
            }
            // Done after the object's own graphics: the area cuts what lies below it, not itself.
            if (clip is not null) now = now with { Clip = Common(now.Clip, Cover(rect.Rect, Flat(rect.ToWorldMatrix))) };
        }
        var children = at.Children;
        for (int i = 0; i < children.Count; i++) Visit(children[i], now);
        // Drawn after the children to shine over them, and not touchable. Glow 0.5 at Rise 1
        // leaves half the alpha; a sunk control gets none.
        if (lit is { Rise: > 0, TargetGraphic: { Running: true } plate }) Show(plate, plate.Rectangle, now with { Alpha = now.Alpha * lit.Glow * lit.Rise, Raycaster = false }, adds: true);
    }

    private static void Show(Graphic graphic, RectTransform rect, in Inherited now, bool adds = false)
    {
        var place = Flat(rect.ToWorldMatrix);
        place.Translation += now.Shift;
        var area = rect.Rect;
        float more = graphic.Overhang;
        area = new(area.X - more, area.Y - more, area.Width + 2 * more, area.Height + 2 * more);
        if (!Cover(area, place).Overlaps(now.Clip)) return; // lists keep every row alive, also those far outside
        // A graphic dropped above stays dirty until it comes into view. With alpha 0 it is still
        // listed and can stay touchable, but its shape waits.
        if (now.Alpha > 0 && graphic.Dirty) graphic.Shape();
        now.List.Items.Add(new(graphic, place, now.Alpha, now.Clip, now.Raycaster && now.Blocks, adds));
    }

    private static Matrix3x2 Flat(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);

    /// <summary>The upright rectangle around a placed one.</summary>
    private static Rect Cover(Rect r, in Matrix3x2 place)
    {
        var center = Vector2.Transform(r.Center, place);
        var half = r.Size / 2;
        // Turned by 90 degrees, 100 by 40 has a reach of 20 and 50, so the cover is 40 by 100.
        var reach = Vector2.Abs(new Vector2(place.M11, place.M12) * half.X) + Vector2.Abs(new Vector2(place.M21, place.M22) * half.Y);
        return new(center - reach, reach * 2);
    }

    private static Rect Common(Rect a, Rect b)
    {
        var min = Vector2.Max(a.Min, b.Min);
        // Rectangles that lie apart give size zero, not a negative one.
        return new(min, Vector2.Max(Vector2.Zero, Vector2.Min(a.Max, b.Max) - min));
    }
}
