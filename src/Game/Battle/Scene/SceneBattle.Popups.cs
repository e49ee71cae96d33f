namespace VIDA;

// Words and numbers that rise from units. They lie on the touch area's canvas and follow their place in the world.
public partial class SceneBattle
{
    /// <summary>Groups of signs by their exact place, so that what changes there at once stands together.</summary>
    private static readonly Dictionary<Vector3, GameObject?> PopupParamChange_Parent = [];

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

    private readonly List<(PupupData Data, GameObject Popup)> mPopups = [];
    private readonly Dictionary<RectTransform, Vector3> mPopupPositionCache = [];

    /// <summary>How high a number is, and a word: they stand in this order over the gauge, and over both whatever the blow has changed.</summary>
    private const float NumberHeight = 56, WordHeight = 32;

    /// <summary>What a gauge takes of the way up. Without one all comes so much closer to the head, or it would lie on whoever stands behind.</summary>
    private const float GaugeHeight = 30;

    /// <summary>As far from the upper edge as a number needs to stay clear of the plates there.</summary>
    private const float BelowPlatesAbove = 158;

    // Where the player can't walk; without a cell the mark lies on the unit itself.
    private bool mDisplayBlockedGridMarker = false;
    private Grid? mGridDisplayBlockedGridMarker = null;

    /// <summary>What is told of a figure goes along when it is pushed away, and stays where it was last when it is gone.</summary>
    internal record struct PupupData(int priority, Vector3 position, float yOffset, TacticsUnitController? Over = null, float Lift = 0);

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

    public void PopupMiss(Vector3 position, float yOffset) => PopupWord(mMissPopup, position, yOffset);
    public void PopupPefectAvoid(Vector3 position, float yOffset) => PopupWord(mPerfectAvoidPopup, position, yOffset);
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
        PopupOverGauge(popup.GameObject, tuc!.UIDispPosition, 1, offs_y, tuc);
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
        PopupOverGauge(popup.GameObject, tuc!.UIDispPosition, 1, 0, tuc);
        return popup.GameObject;
    }

    /// <summary>Shows what a unit gained and lost, one sign after another.</summary>
    public void PopupParamChange(Vector3 position, BuffBit? buff, BuffBit? debuff, int ct_change_val)
    {
        if (buff is null || debuff is null) return;
        var group = PopupParamChange_Parent.GetValueOrDefault(position).OrNull();
        bool isNew = group is null;
        group ??= MakeSignGroup("Params");
        for (int i = 0; i < SkillParam.MAX_PARAMTYPES; i++)
        {
            if (buff.CheckBit((ParamTypes)i)) Add(CreateParamChangeEffect((ParamTypes)i, false));
            if (debuff.CheckBit((ParamTypes)i)) Add(CreateParamChangeEffect((ParamTypes)i, true));
        }
        if (Math.Abs(ct_change_val) >= 10) Add(CreateEffectChangeCT(ct_change_val / 10));
        if (!isNew) return;
        foreach (var place in PopupParamChange_Parent.Where(static entry => !entry.Value).Select(static entry => entry.Key).ToArray())
            PopupParamChange_Parent.Remove(place);
        PopupParamChange_Parent[position] = group;
        PopupOverGauge(group, position, 0, 0);

        void Add(Transform? sign) => sign?.SetParent(group.Transform, keepWorld: false);
    }

    public void PopupConditionChange(Vector3 position, EUnitCondition fails)
    {
        var group = MakeSignGroup("Conditions");
        for (int i = 0; i < Unit.MAX_UNIT_CONDITION; i++)
        {
            var condition = (EUnitCondition)(1L << i);
            if ((fails & condition) != 0) CreateConditionChangeEffect(condition)?.SetParent(group.Transform, keepWorld: false);
        }
        PopupOverGauge(group, position, 0, 0);
    }

    /// <summary>Says something about a figure in passing.</summary>
    private void PopupNote(TacticsUnitController? figure, string text)
    {
        if (!mNotePopup || !figure) return;
        var note = Objects.Copy(mNotePopup!);
        note.InChildren<Label>()?.Text = text;
        PopupOverGauge(note, figure!.UIDispPosition, 0, 0, figure);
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

    public Transform? CreateEffectChangeCT(int val)
    {
        if (val == 0 || !mParamChangeEffectTemplate) return null;
        var sign = Objects.Copy(mParamChangeEffectTemplate!);
        sign.InChildren<BuffEffectText>()?.Show(ChangeOfCharge(val * 10)!, val < 0);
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
        mPopups.Add((new(priority, position, yOffset, over, Lift: over is null ? 0 : -GaugeHeight), go!));
        if (OverlayCanvas is { } canvas) go!.Transform.SetParent(canvas.Transform, keepWorld: false);
        mPopupPositionCache.Clear();
        // Out of sight until the camera next says where it belongs.
        if (go!.Transform is RectTransform rect) rect.AnchoredPosition = -Viewport.Size;
    }

    private void PopupOverGauge(GameObject go, Vector3 position, int priority, float yOffset, TacticsUnitController? over = null)
    {
        mSkillNamePlate.OrNull()?.Close(); // it has been read, and whoever stands far back would have his number behind it
        InternalPopup2D(go, position + GaugeLift, priority, yOffset, over ?? TacticsUnitController.Instances.Find(figure => figure.UIDispPosition == position));
    }

    private static GameObject MakeSignGroup(string name) => new(name, typeof(RectTransform), typeof(DelayStart));

    private void PopupWord(GameObject? template, Vector3 position, float yOffset)
    {
        if (template) PopupOverGauge(Objects.Copy(template!), position, 0, yOffset);
    }

    /// <summary>Places the popups for a camera. Numbers lie over words.</summary>
    internal void LayoutPopups(Camera cam)
    {
        if (OverlayCanvas is not { } canvas) return;
        PlaceBlockedMark(cam);
        mPopups.RemoveAll(static pair => !pair.Popup);
        OrderPopups();
        var size = ((RectTransform)canvas.Transform).Rect.Size;
        for (int i = 0; i < mPopups.Count; i++)
        {
            var (data, popup) = mPopups[i];
            if (popup.Transform is not RectTransform rect) continue;
            var figure = data.Over.OrNull();
            if (figure is not null) mPopups[i] = (data = data with { position = figure.UIDispPosition + GaugeLift, Lift = Math.Max(data.Lift, HeightBelow(popup, data, figure)) }, popup);
            var point = cam.ToScreen(data.position);
            var place = new Vector3(point.X / Viewport.Width * size.X, point.Y / Viewport.Height * size.Y, point.Z);
            // The camera may be so near that the gauge is outside.
            if (figure is not null && cam.ToViewport(figure.CenterPosition).Y < 1) place.Y = Math.Min(place.Y, size.Y - BelowPlatesAbove);
            place.Y += data.yOffset + data.Lift;
            if (isScreenMirroring) place.X = size.X - place.X;
            if (mPopupPositionCache.TryGetValue(rect, out var last) && last == place) continue;
            mPopupPositionCache[rect] = place;
            rect.AnchorMin = rect.AnchorMax = default;
            rect.AnchoredPosition = new(place.X, place.Y);
        }
    }

    /// <summary>How much room a sign leaves to others that tell of the same figure.</summary>
    private float HeightBelow(GameObject popup, PupupData data, TacticsUnitController figure)
    {
        float gauge = figure.HPGaugeTransform is { GameObject.Active: true } ? 0 : -GaugeHeight;
        if (data.priority > 0) return gauge;
        bool isChange = popup.Get<DelayStart>();
        var others = mPopups.FindAll(other => other.Popup != popup && other.Data.Over == data.Over);
        return gauge + (others.Exists(static other => other.Data.priority > 0) ? NumberHeight : 0) +
            (isChange && others.Exists(static other => other.Data.priority == 0 && !other.Popup.Get<DelayStart>()) ? WordHeight : 0);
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
