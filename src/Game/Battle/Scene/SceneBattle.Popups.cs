namespace VIDA;

// Words and numbers that rise from units. They lie on the touch area's canvas and follow their place in the world.
public partial class SceneBattle
{
    // Templates; what is missing isn't shown.
    internal DamagePopup? mDamageTemplate;
    internal DamagePopup? mHpHealTemplate;
    internal DamagePopup? mMpHealTemplate;
    internal DamageDsgPopup? mDamageDsgTemplate;
    internal GameObject? mMissPopup;
    internal GameObject? mPerfectAvoidPopup;
    internal GameObject? mGuardPopup;
    internal GameObject? mAbsorbPopup;
    internal GameObject? mCriticalPopup;
    internal GameObject? mBackstabPopup;
    internal GameObject? mWeakPopup;
    internal GameObject? mResistPopup;
    internal GameObject? mGutsPopup;
    internal GameObject? mNotePopup;
    internal GameObject? mParamChangeEffectTemplate;
    internal GameObject? mConditionChangeEffectTemplate;

    internal readonly List<(PupupData Data, GameObject Popup)> mPopups = [];
    private readonly Dictionary<RectTransform, Vector3> mPopupPositionCache = [];
    private readonly Dictionary<Vector3, GameObject?> mChanges = [];

    /// <summary>How high the signs on a figure reach; its gauge lies over them.</summary>
    private readonly Dictionary<TacticsUnitController, float> mSignTops = [];

    /// <summary>By how much all signs on a figure have made way. They stay there until something new is told.</summary>
    private readonly Dictionary<TacticsUnitController, float> mSignRises = [];

    /// <summary>How high a number is, and a line about what the blow has changed.</summary>
    private const float NumberHeight = 44, LineHeight = 28;

    /// <summary>On the figure itself, words stand above the number, and those lines below it. All begin to rise a little deeper.</summary>
    private const float AboveNumber = 20, BelowNumber = 92;

    /// <summary>How far they rise.</summary>
    private const float WordsRise = 43;

    /// <summary>From the gauge up to the number of whoever stands behind a large unit.</summary>
    private const float AboveGauge = 60;

    /// <summary>What lies on a figure, and numbers, which lie over that.</summary>
    private const int OnFigure = 1, Number = 2;

    /// <summary>What a gauge takes of the way up. Without one all comes so much closer to the head, or it would lie on whoever stands behind.</summary>
    private const float GaugeHeight = 30;

    /// <summary>As far from the upper edge as a gauge or a word over it needs to stay clear of the plates there.</summary>
    private const float BelowPlatesAbove = 172;

    // Where the player can't walk; without a cell the mark lies on the unit itself.
    private bool mDisplayBlockedGridMarker = false;
    private Grid? mGridDisplayBlockedGridMarker = null;

    /// <summary>What is told of a figure goes along when it is pushed away, and stays where it was last when it is gone.</summary>
    /// <param name="Lift">Room for others that tell of the same figure.</param>
    /// <param name="HasNumber">Whether a number has taken the place on the figure.</param>
    internal record struct PupupData(int priority, Vector3 position, float yOffset, TacticsUnitController? Over = null, float Lift = 0, bool HasNumber = false)
    {
        /// <summary>Rather than over its gauge.</summary>
        public readonly bool IsOnFigure => priority >= OnFigure;

        public readonly bool IsNumber => priority >= Number;
    }

    public bool HasMissPopup => mMissPopup;
    public bool HasPerfectAvoidPopup => mPerfectAvoidPopup;
    public bool HasGuardPopup => mGuardPopup;
    public bool HasAbsorbPopup => mAbsorbPopup;
    public bool HasCriticalPopup => mCriticalPopup;
    public bool HasBackstabPopup => mBackstabPopup;
    public bool HasWeakPopup => mWeakPopup;
    public bool HasResistPopup => mResistPopup;
    public bool HasGutsPopup => mGutsPopup;

    /// <summary>Pins something to a place in the world, if there is a battle to see it in.</summary>
    public static void Popup2D(GameObject? go, Vector3 position, int priority = 0, float yOffset = 0) =>
        Instance.OrNull()?.InternalPopup2D(go, position, priority, yOffset);

    public void PopupMiss(Vector3 position, float yOffset) => PopupOutcome(mMissPopup, position, yOffset);
    public void PopupPefectAvoid(Vector3 position, float yOffset) => PopupOutcome(mPerfectAvoidPopup, position, yOffset);
    public void PopupGuard(Vector3 position, float yOffset) => PopupWord(mGuardPopup, position, yOffset);
    public void PopupAbsorb(Vector3 position, float yOffset) => PopupWord(mAbsorbPopup, position, yOffset);
    public void PopupCritical(Vector3 position, float yOffset) => PopupWord(mCriticalPopup, position, yOffset);
    public void PopupBackstab(Vector3 position, float yOffset) => PopupWord(mBackstabPopup, position, yOffset);
    public void PopupWeak(Vector3 position, float yOffset) => PopupWord(mWeakPopup, position, yOffset);
    public void PopupResist(Vector3 position, float yOffset) => PopupWord(mResistPopup, position, yOffset);
    public void PopupGuts(Vector3 position, float yOffset) => PopupWord(mGutsPopup, position, yOffset);

    public GameObject? PopupNumber(TacticsUnitController? tuc, int number, Color color, DamagePopup? template, float offs_y = 0)
    {
        if (!template) DebugUtility.LogError("mDamageTemplate == null");
        if (!template || !tuc) return null;
        var popup = Objects.Copy(template!);
        (popup.Value, popup.DigitColor) = (number, color);
        PopupOver(tuc!, popup.GameObject, offs_y);
        return popup.GameObject;
    }

    public GameObject? PopupDamageNumber(TacticsUnitController tuc, int number, float offs_y = 0)
    {
        if (tuc) StartTask(FeelBlow(tuc, number));
        return PopupNumber(tuc, number, Color.White, mDamageTemplate, offs_y);
    }

    public GameObject? PopupHpHealNumber(TacticsUnitController tuc, int number, float offs_y = 0) =>
        PopupNumber(tuc, number, Color.White, mHpHealTemplate, offs_y);

    public GameObject? PopupMpHealNumber(TacticsUnitController tuc, int number) =>
        PopupNumber(tuc, number, Color.White, mMpHealTemplate);

    public GameObject? PopupDamageDsgNumber(TacticsUnitController? tuc, int number, eDamageDispType ddt)
    {
        if (!mDamageDsgTemplate) DebugUtility.LogError("mDamageDsgTemplate == null");
        if (!mDamageDsgTemplate || !tuc) return null;
        var popup = Objects.Copy(mDamageDsgTemplate!);
        popup.Setup(number, Color.White, ddt);
        PopupOver(tuc!, popup.GameObject, 0);
        return popup.GameObject;
    }

    /// <summary>Shows what a unit gained and lost, one line after another.</summary>
    public void PopupParamChange(Vector3 position, BuffBit? buff, BuffBit? debuff, int ct_change_val)
    {
        if (buff is null || debuff is null) return;
        for (int i = 0; i < SkillParam.MAX_PARAMTYPES; i++)
        {
            if (buff.CheckBit((ParamTypes)i)) AddChange(position, CreateParamChangeEffect((ParamTypes)i, false));
            if (debuff.CheckBit((ParamTypes)i)) AddChange(position, CreateParamChangeEffect((ParamTypes)i, true));
        }
        if (ChangeOfCharge(ct_change_val) is { } text) AddChange(position, CreateChange(text, isWorse: ct_change_val < 0));
    }

    public void PopupConditionChange(Vector3 position, EUnitCondition fails) => AddConditions(position, fails, CreateConditionChangeEffect);

    /// <summary>Says of what somebody is rid.</summary>
    public void PopupCure(Vector3 position, EUnitCondition cured) => AddConditions(position, cured, condition =>
        CreateChange(LocalizedText.Get("quest.POP_CURED", LocalizedText.Get($"quest.COND_{condition}")), isWorse: !AIUtility.IsFailCondition(condition)));

    public void PopupShield(Vector3 position) => AddChange(position, CreateChange(LocalizedText.Get("quest.BUD_COND_SHIELD"), isWorse: false));

    /// <summary>Says something about a figure in passing.</summary>
    internal void PopupNote(TacticsUnitController? figure, string text)
    {
        if (!mNotePopup || !figure) return;
        var note = Objects.Copy(mNotePopup!);
        note.InChildren<Label>()?.Text = text;
        PopupOverGauge(note, figure!.UIDispPosition, 0, figure);
    }

    public Transform? CreateParamChangeEffect(ParamTypes type, bool isDebuff)
    {
        if (!mParamChangeEffectTemplate) return null;
        var sign = Objects.Copy(mParamChangeEffectTemplate!);
        sign.InChildren<BuffEffectText>()?.SetText(type, isDebuff);
        return sign.Transform;
    }

    /// <summary>How players read it, who see tenths; none for less than one.</summary>
    internal static string? ChangeOfCharge(int change) => Math.Abs(change / 10) is > 0 and var shown ? LocalizedText.Get(change > 0 ? "quest.POP_INC_CT" : "quest.POP_DEC_CT", shown) : null;

    private Transform? CreateChange(string text, bool isWorse)
    {
        if (!mParamChangeEffectTemplate) return null;
        var sign = Objects.Copy(mParamChangeEffectTemplate!);
        sign.InChildren<BuffEffectText>()?.Show(text, isWorse);
        return sign.Transform;
    }

    public Transform? CreateConditionChangeEffect(EUnitCondition condition)
    {
        if (!mConditionChangeEffectTemplate) return null;
        var sign = Objects.Copy(mConditionChangeEffectTemplate!);
        sign.InChildren<CondEffectText>()?.SetText(condition);
        return sign.Transform;
    }

    private void InternalPopup2D(GameObject? go, Vector3 position, int priority, float yOffset, TacticsUnitController? over = null)
    {
        if (!go) return;
        mPopups.Add((new(priority, position, yOffset, over, Lift: over is null || priority > 0 ? 0 : -GaugeHeight), go!));
        if (OverlayCanvas is { } canvas) go!.Transform.SetParent(canvas.Transform, keepWorld: false);
        mPopupPositionCache.Clear();
        // Out of sight until the camera next says where it belongs.
        if (go!.Transform is RectTransform rect) rect.AnchoredPosition = -Viewport.Size;
    }

    private void PopupOverGauge(GameObject go, Vector3 position, float yOffset, TacticsUnitController? over = null)
    {
        mSkillNamePlate.OrNull()?.Close(); // it has been read, and whoever stands far back would have his number behind it
        InternalPopup2D(go, position + GaugeLift, 0, yOffset, over);
    }

    private void PopupOver(TacticsUnitController figure, GameObject sign, float yOffset, int priority = Number)
    {
        mSkillNamePlate.OrNull()?.Close();
        InternalPopup2D(sign, OnBody(figure), priority, yOffset, figure);
    }

    /// <summary>Where a sign covers only whom it is about: higher, it would lie on whoever stands behind, and lower on whoever stands before.</summary>
    private static Vector3 OnBody(TacticsUnitController figure) => Vector3.Lerp(figure.Transform.Position, figure.UIDispPosition + GaugeLift, 0.5f);

    /// <summary>What changes at a place stands together, one line below the other.</summary>
    private void AddChange(Vector3 position, Transform? sign)
    {
        if (sign is not RectTransform line) return;
        if (mChanges.GetValueOrDefault(position).OrNull() is not { } group)
        {
            foreach (var place in mChanges.Where(static entry => !entry.Value).Select(static entry => entry.Key).ToArray()) mChanges.Remove(place);
            mChanges[position] = group = new GameObject("Changes", typeof(RectTransform), typeof(DelayStart));
            if (FigureAt(position) is { } figure) PopupOver(figure, group, 0, OnFigure);
            else PopupOverGauge(group, position, 0);
        }
        int lines = group.Transform.ChildCount;
        float height = lines == 0 ? 0 : ((RectTransform)group.Transform.Child(lines - 1)).AnchoredPosition.Y - LineHeight;
        line.SetParent(group.Transform, keepWorld: false);
        line.AnchoredPosition += new Vector2(0, height);
    }

    private void AddConditions(Vector3 position, EUnitCondition conditions, Func<EUnitCondition, Transform?> line)
    {
        for (int i = 0; i < Unit.MAX_UNIT_CONDITION; i++)
            if ((EUnitCondition)(1L << i) is var condition && (conditions & condition) != 0) AddChange(position, line(condition));
    }

    private void PopupWord(GameObject? template, Vector3 position, float yOffset)
    {
        if (!template) return;
        if (FigureAt(position) is { } figure) PopupOver(figure, Objects.Copy(template!), yOffset + AboveNumber, OnFigure);
        else PopupOverGauge(Objects.Copy(template!), position, yOffset);
    }

    /// <summary>A word in place of a number.</summary>
    private void PopupOutcome(GameObject? template, Vector3 position, float yOffset)
    {
        if (template && FigureAt(position) is { } figure) PopupOver(figure, Objects.Copy(template!), yOffset);
    }

    private static TacticsUnitController? FigureAt(Vector3 position) => TacticsUnitController.Instances.Find(figure => figure.UIDispPosition == position);

    /// <summary>Places the popups for a camera. Numbers lie over words.</summary>
    internal void LayoutPopups(Camera cam)
    {
        if (OverlayCanvas is not { } canvas) return;
        PlaceBlockedMark(cam);
        mPopups.RemoveAll(static pair => !pair.Popup);
        OrderPopups();
        if (mPopupPositionCache.Count == 0) mSignRises.Clear();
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
            if (mPopupPositionCache.TryGetValue(rect, out var last) && last == place) continue;
            mPopupPositionCache[rect] = place;
            rect.AnchorMin = rect.AnchorMax = default;
            rect.AnchoredPosition = new(place.X, place.Y);
        }
        KeepApart(cam);
    }

    /// <summary>
    /// Side by side, the numbers of neighbours would read as one, and words would cover each other. All that is told of whoever
    /// stands further back goes so much higher.
    /// </summary>
    private void KeepApart(Camera cam)
    {
        mSignTops.Clear();
        if (mPopups.Count == 0) return;
        List<Rect> taken = [];
        foreach (var column in mPopups.Where(static pair => pair.Data is { IsOnFigure: true, Over: not null }).GroupBy(static pair => pair.Data.Over).OrderBy(column => cam.ToScreen(column.First().Data.position).Z))
        {
            (PupupData Data, Rect Room)[] rooms = [.. column.Select(pair => (pair.Data, RoomOf(pair.Popup)))];
            // Words beside a number don't count, or that would come to lie on somebody else.
            Rect[] own = [.. rooms.Where(static sign => sign.Data.IsNumber || !sign.Data.HasNumber).Select(static sign => sign.Room)];
            float rise = mSignRises.GetValueOrDefault(column.Key!);
            foreach (var below in taken.OrderBy(static room => room.YMax))
                foreach (var room in own)
                    if (room.XMin < below.XMax && room.XMax > below.XMin && room.YMin + rise < below.YMax && room.YMax + rise > below.YMin) rise = below.YMax - room.YMin;
            mSignRises[column.Key!] = rise;
            foreach (var (_, popup) in column) ((RectTransform)popup.Transform).AnchoredPosition = PlaceOf(popup) + new Vector2(0, rise);
            taken.AddRange(own.Select(room => new Rect(room.X, room.Y + rise, room.Width, room.Height)));
            mSignTops[column.Key!] = rooms.Max(static sign => sign.Room.YMax) + rise;
        }
    }

    /// <summary>Where a sign would lie if no others were there.</summary>
    private Vector2 PlaceOf(GameObject popup) => mPopupPositionCache[(RectTransform)popup.Transform].AsVector2();

    /// <summary>What a sign covers there once it has risen.</summary>
    private Rect RoomOf(GameObject popup)
    {
        var place = PlaceOf(popup);
        if (popup.Get<DamagePopup>() is { } number) return new(place.X - number.Width / 2, place.Y - NumberHeight / 2, number.Width, NumberHeight);
        float width = popup.AllInChildren<Label>(true).Select(static line => line.PreferredWidth).DefaultIfEmpty().Max();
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
        (data.position, data.Lift) = !IsBehindLarge(figure, cam) ? (OnBody(figure), 0) : (figure.UIDispPosition + GaugeLift, data.HasNumber ? AboveGauge : -GaugeHeight);
        return popup.Get<DelayStart>() ? data with { Lift = data.HasNumber ? data.Lift - BelowNumber : -GaugeHeight } : data;
    }

    /// <summary>Whether a large unit hides the figure, so that a sign on the one would be taken for the other's.</summary>
    private static bool IsBehindLarge(TacticsUnitController figure, Camera cam)
    {
        var (eye, middle) = (cam.Transform.Position, figure.CenterPosition);
        var way = (middle - eye) with { Y = 0 };
        return TacticsUnitController.Instances.Exists(other => other != figure && other is { IsVisible: true, Unit: { IsNormalSize: false, IsDead: false } unit } && Hides(other, unit));

        bool Hides(TacticsUnitController large, Unit unit)
        {
            var feet = large.Transform.Position;
            float share = Vector3.Dot(feet - eye, way) / way.LengthSquared();
            var passing = Vector3.Lerp(eye, middle, share);
            return share is > 0 and < 1 && passing.Y < (large.UIDispPosition + GaugeLift).Y &&
                Vector3.Distance(passing with { Y = 0 }, feet with { Y = 0 }) < Math.Max(unit.SizeX, unit.SizeY) * 0.3f;
        }
    }

    private void PlaceBlockedMark(Camera cam)
    {
        if (mBlockedGridMarker.OrNull() is not { Transform: RectTransform rect } mark) return;
        if (!mDisplayBlockedGridMarker)
        {
            GameUtility.ToggleGraphic(mark, true);
        }
        else if (FindUnitController(mBattle?.CurrentUnit).OrNull() is { } unit && rect.Parent is RectTransform area)
        {
            var place = mGridDisplayBlockedGridMarker is { } cell ? CalcGridCenter(cell) + Vector3.UnitY * unit.Height * 0.5f : unit.CenterPosition;
            var point = cam.ToScreen(place);
            if (area.ToLocal(new Vector2(point.X, point.Y), out var local)) rect.LocalPosition = new(local, 0);
        }
        mark.Get<Animator>()?.SetBool("visible", mDisplayBlockedGridMarker);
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
