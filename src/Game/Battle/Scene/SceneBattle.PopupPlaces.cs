namespace VIDA;

// Where words and numbers lie: on whom they are about, and clear of all others (SignSpacing).
public partial class SceneBattle
{
    /// <summary>How high the signs on a figure reach; its gauge lies over them.</summary>
    private readonly Dictionary<TacticsUnitController, float> mSignTops = [];

    private readonly SignSpacing mSpacing = new();

    /// <summary>How high a number is with its shadow, and a line about what the blow has changed.</summary>
    private const float NumberHeight = 54, LineHeight = 28;

    /// <summary>Side by side and closer than this, two numbers read as one.</summary>
    private const float NumberGap = 20;

    /// <summary>On the figure itself, words stand above the number, and those lines below it. All begin to rise a little deeper.</summary>
    private const float AboveNumber = 20, BelowNumber = 92;

    /// <summary>How far they rise.</summary>
    private const float WordsRise = 43;

    /// <summary>From the gauge up to the number of whoever stands behind a large unit, or alone far away.</summary>
    private const float AboveGauge = 60;

    /// <summary>Where signs lie on a figure, as parts of the way up to its gauge: on the head only if somebody hides the rest.</summary>
    private const float WaistHeight = 0.25f, HeadHeight = 0.65f;

    /// <summary>From this distance on, figures are smaller than what is told of them.</summary>
    private const float FarAway = 22;

    /// <summary>Up to this distance signs keep their size. Further away they shrink with the figures, as long as one can read them.</summary>
    private const float NearEnough = 14, SmallestSign = 0.7f;

    /// <summary>How large they are at most if a blow concerns more than two others: each has less room on its own figure.</summary>
    private const float InACrowd = 0.75f;

    /// <summary>What a gauge takes of the way up. Without one all comes so much closer to the head, or it would lie on whoever stands behind.</summary>
    private const float GaugeHeight = 30;

    /// <summary>As far from the upper edge as a gauge or a word over it needs to stay clear of the plates there.</summary>
    private const float BelowPlatesAbove = 172;

    /// <summary>Places the popups for a camera. Numbers lie over words.</summary>
    internal void LayoutPopups(Camera cam)
    {
        if (OverlayCanvas is not { } canvas) return;
        PlaceBlockedMark(cam);
        mPopups.RemoveAll(static pair => !pair.Popup);
        OrderPopups();
        if (mPopupPositionCache.Count == 0) mSpacing.Forget();
        var size = ((RectTransform)canvas.Transform).Rect.Size;
        for (int i = 0; i < mPopups.Count; i++)
        {
            var (data, popup) = mPopups[i];
            if (popup.Transform is not RectTransform rect) continue;
            var figure = data.Over.OrNull();
            if (figure is not null) mPopups[i] = (data = Follow(figure, popup, data, cam), popup);
            var point = cam.ToScreen(data.position);
            var place = new Vector3(point.X / Viewport.Width * size.X, point.Y / Viewport.Height * size.Y, point.Z);
            place.Y += data.yOffset + data.Lift;
            // The camera may be so near that the gauge is outside.
            if (figure is not null && !data.IsOnFigure && cam.ToViewport(figure.CenterPosition).Y < 1) place.Y = Math.Min(place.Y, size.Y - BelowPlatesAbove);
            if (isScreenMirroring) place.X = size.X - place.X;
            if (figure is not null) Resize(popup, Math.Clamp(NearEnough / place.Z, SmallestSign, mUnitsInBattle.Count > 3 ? InACrowd : 1));
            if (mPopupPositionCache.TryGetValue(rect, out var last) && last == place) continue;
            mPopupPositionCache[rect] = place;
            rect.AnchorMin = rect.AnchorMax = default;
            rect.AnchoredPosition = new(place.X, place.Y);
        }
        KeepApart(cam);
    }

    // Words zoom in by themselves, so only their letters are resized, or the plate that holds them.
    private static void Resize(GameObject popup, float size)
    {
        if (popup.Get<DamagePopup>() is { } number) number.Size = size;
        else foreach (var line in popup.AllInChildren<Label>(true)) (line.Transform.Parent?.GameObject.Get<Image>()?.Transform ?? line.Transform).LocalScale = new(size);
    }

    /// <summary>All that is told of whoever stands further back makes way.</summary>
    private void KeepApart(Camera cam)
    {
        mSignTops.Clear();
        var figures = mPopups.Where(static pair => pair.Data is { IsOnFigure: true, Over: not null }).GroupBy(static pair => pair.Data.Over!)
            .OrderBy(signs => cam.ToScreen(signs.First().Data.position).Z)
            .Select(signs => signs.Select(pair => new SignSpacing.Sign(signs.Key, pair.Popup, RoomOf(pair.Popup), pair.Data.IsNumber, pair.Data.HasNumber)).ToArray());
        foreach (var (sign, way) in mSpacing.Space(figures))
        {
            ((RectTransform)sign.Popup.Transform).AnchoredPosition = PlaceOf(sign.Popup) + way;
            mSignTops[sign.Figure] = Math.Max(mSignTops.GetValueOrDefault(sign.Figure), sign.Room.YMax + way.Y);
        }
    }

    /// <summary>Where a sign would lie if no others were there.</summary>
    private Vector2 PlaceOf(GameObject popup) => mPopupPositionCache[(RectTransform)popup.Transform].AsVector2();

    /// <summary>What a sign covers there once it has risen.</summary>
    private Rect RoomOf(GameObject popup)
    {
        var place = PlaceOf(popup);
        if (popup.Get<DamagePopup>() is { } number)
        {
            var room = new Vector2(number.Width + NumberGap, NumberHeight * number.Size);
            return new(place.X - room.X / 2, place.Y - room.Y / 2, room.X, room.Y);
        }
        float width = popup.AllInChildren<Label>(true).Select(static line => line.PreferredWidth * line.Transform.LocalScale.X).DefaultIfEmpty().Max();
        float height = popup.Get<DelayStart>() ? popup.Transform.ChildCount * LineHeight : LineHeight;
        return new(place.X - width / 2, place.Y + WordsRise + LineHeight / 2 - height, width, height);
    }

    private PupupData Follow(TacticsUnitController figure, GameObject popup, PupupData data, Camera cam)
    {
        if (!data.IsOnFigure)
        {
            float lift = figure.HPGaugeTransform is { GameObject.Active: true } ? 0 : -GaugeHeight;
            return data with { position = figure.UIDispPosition + GaugeLift, Lift = Math.Max(data.Lift, lift) };
        }
        data.HasNumber |= mPopups.Exists(other => other.Data.Over == figure && other.Data.IsNumber);
        data.IsCovered ??= mPopups.Select(static other => other.Data).FirstOrDefault(other => other.Over == figure && other.IsCovered is not null).IsCovered ?? IsCovered(figure, cam);
        // Over several who stand together, nobody could tell whose number is which.
        bool isAloneFarAway = mUnitsInBattle.Count <= 2 && !IsInCloseUp && m_TargetCamera.OrNull()?.CameraDistance > FarAway && !IsSomebodyOver(figure, cam);
        (data.position, data.Lift) = Overlap(figure, cam) switch
        {
            Overlaps.Before => (figure.Transform.Position, 0),
            Overlaps.None when !isAloneFarAway => (OnBody(figure, data.IsCovered == true ? HeadHeight : WaistHeight), 0),
            _ => (figure.UIDispPosition + GaugeLift, data.HasNumber ? AboveGauge : -GaugeHeight),
        };
        if (popup.Get<DelayStart>()) data.Lift = data.HasNumber ? data.Lift - BelowNumber : -GaugeHeight;
        // The numbers of one skill stand ever higher, and words go along.
        if (!data.IsNumber) data.Lift += mPopups.Where(other => other.Data.Over == figure && other.Data.IsNumber).Select(static other => other.Data.yOffset).DefaultIfEmpty().Max();
        return data;
    }

    /// <summary>Whether somebody further back is seen right over a figure's head, so that a number there would be taken for theirs.</summary>
    private static bool IsSomebodyOver(TacticsUnitController figure, Camera cam)
    {
        var (head, reach) = (cam.ToScreen(figure.UIDispPosition), Viewport.Height / 6);
        return TacticsUnitController.Instances.Any(other => other != figure && other.IsVisible && other.GameObject.ActiveInHierarchy && other.Unit is { IsDead: false, IsGimmick: false } &&
            cam.ToScreen(other.CenterPosition) - head is var way && Math.Abs(way.X) < reach / 2 && way.Y > 0 && way.Y < reach);
    }

    /// <summary>Where a figure stands to large units. Whoever stands between two of them counts as behind.</summary>
    private enum Overlaps
    {
        None,
        Before,
        Behind,
    }

    /// <summary>Whether the camera sees the figure right before a large unit or behind it, so that a sign on the one would be taken for the other's.</summary>
    private static Overlaps Overlap(TacticsUnitController figure, Camera cam)
    {
        var (eye, middle) = (cam.Transform.Position, figure.CenterPosition);
        return TacticsUnitController.Instances.Where(other => other != figure && other is { Unit.IsNormalSize: false, mDensity: >= 1 }).Select(With).DefaultIfEmpty().Max();

        Overlaps With(TacticsUnitController large) =>
            MeetsAt(eye, middle, large) is { } share ? share < 1 ? Overlaps.Behind : Overlaps.Before : Overlaps.None;
    }

    /// <summary>Whether somebody stands right before a figure, so that a number at its waist would be taken for theirs.</summary>
    private bool IsCovered(TacticsUnitController figure, Camera cam) => !IsInCloseUp &&
        TacticsUnitController.Instances.Any(other => other != figure && MeetsAt(cam.Transform.Position, OnBody(figure), other) < 1);

    /// <summary>After which part of the way from an eye to a place the line passes through a figure: more than 1 is beyond the place.</summary>
    private static float? MeetsAt(Vector3 eye, Vector3 place, TacticsUnitController figure)
    {
        if (!figure.IsVisible || !figure.GameObject.ActiveInHierarchy || figure.Unit is not { IsDead: false } unit) return null;
        float reach = Math.Max(unit.SizeX, unit.SizeY) * 0.36f;
        var (way, feet) = ((place - eye) with { Y = 0 }, figure.Transform.Position);
        float share = Vector3.Dot(feet - eye, way) / way.LengthSquared();
        var passing = eye + (place - eye) * share;
        return share > 0 && passing.Y < (figure.UIDispPosition + GaugeLift).Y && Vector3.Distance(passing with { Y = 0 }, feet with { Y = 0 }) < reach ? share : null;
    }

    private void OrderPopups()
    {
        if (mPopups.Count < 2) return;
        var order = mPopups.OrderBy(static pair => pair.Data.priority).Select(static pair => pair.Popup.Transform).ToArray();
        var indices = order.Select(static popup => popup.SiblingIndex).Order().ToArray();
        for (int i = 0; i < order.Length; i++)
            if (order[i].SiblingIndex != indices[i]) order[i].SiblingIndex = indices[i];
    }
}
