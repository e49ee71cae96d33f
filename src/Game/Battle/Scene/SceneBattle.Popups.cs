using System.Collections;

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

    /// <summary>What lies on a figure, and numbers, which lie over that.</summary>
    private const int OnFigure = 1, Number = 2;

    /// <summary>Numbers of neighbours come so many seconds after each other, so that one sees whose is whose.</summary>
    private const float NumberInterval = 0.1f;

    private TacticsUnitController? mLastNumbered;
    private float mNextNumber;

    // Where the player can't walk; without a cell the mark lies on the unit itself.
    private bool mDisplayBlockedGridMarker = false;
    private Grid? mGridDisplayBlockedGridMarker = null;

    /// <summary>What is told of a figure goes along when it is pushed away, and stays where it was last when it is gone.</summary>
    /// <param name="Lift">Room for others that tell of the same figure.</param>
    /// <param name="HasNumber">Whether a number has taken the place on the figure.</param>
    /// <param name="IsCovered">Whether somebody stood before the figure when the first of its signs came. All of them stay where that one is.</param>
    internal record struct PupupData(int priority, Vector3 position, float yOffset, TacticsUnitController? Over = null, float Lift = 0, bool HasNumber = false, bool? IsCovered = null)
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
        if (mLastNumbered != tuc) (mLastNumbered, mNextNumber) = (tuc, Math.Max(Clock.Now, mNextNumber + NumberInterval));
        if (mNextNumber > Clock.Now)
        {
            popup.GameObject.SetActive(false);
            StartTask(ShowLater(popup.GameObject, mNextNumber - Clock.Now));
        }
        return popup.GameObject;
    }

    private static IEnumerator ShowLater(GameObject number, float seconds)
    {
        yield return WaitFor.Seconds(seconds);
        if (number) number.SetActive(true);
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

    /// <summary>Says in a few words what else has changed for somebody.</summary>
    internal void PopupChange(Vector3 position, string text, bool isWorse) => AddChange(position, CreateChange(text, isWorse));

    /// <summary>Tells jewels from health, whose numbers look much like theirs.</summary>
    internal void PopupJewels(Vector3 position, int change)
    {
        if (change != 0) PopupChange(position, LocalizedText.Get(change > 0 ? "quest.POP_JEWELS_GAINED" : "quest.POP_JEWELS_LOST", Math.Abs(change)), isWorse: change < 0);
    }

    /// <summary>Says something about a figure in passing.</summary>
    internal void PopupNote(TacticsUnitController? figure, string text)
    {
        if (figure && Note(text) is { } note) PopupOverGauge(note, figure!.UIDispPosition, 0, figure);
    }

    /// <summary>Says that a skill has reached nobody.</summary>
    internal void PopupNobody(Vector3 place)
    {
        if (Note(LocalizedText.Get("quest.POP_NOBODY")) is { } note) PopupOverGauge(note, place, 0);
    }

    public Transform? CreateParamChangeEffect(ParamTypes type, bool isDebuff)
    {
        if (!mParamChangeEffectTemplate) return null;
        var sign = Objects.Copy(mParamChangeEffectTemplate!);
        sign.InChildren<BuffEffectText>()?.SetText(type, isDebuff);
        return sign.Transform;
    }

    /// <summary>What it means for the next turn, as the skill's own line says it; none for less than one percent.</summary>
    internal static string? ChangeOfCharge(int change) =>
        change != 0 && MasterParam.Current?.FixParam.ShareOfTurn(change) is > 0 and var share ? LocalizedText.Get(change > 0 ? "quest.POP_INC_CT" : "quest.POP_DEC_CT", share) : null;

    private GameObject? Note(string text)
    {
        if (!mNotePopup) return null;
        var note = Objects.Copy(mNotePopup!);
        note.InChildren<Label>()?.Text = text;
        return note;
    }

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
        ClearTheSky();
        InternalPopup2D(go, position + GaugeLift, 0, yOffset, over);
    }

    private void PopupOver(TacticsUnitController figure, GameObject sign, float yOffset, int priority = Number)
    {
        ClearTheSky();
        InternalPopup2D(sign, OnBody(figure), priority, yOffset, figure);
    }

    /// <summary>The skill's name has been read, and whoever stands far back would have his number behind it. In a close-up nobody does.</summary>
    private void ClearTheSky()
    {
        if (!IsInCloseUp) mSkillNamePlate.OrNull()?.Close();
    }

    /// <summary>Where a sign covers only whom it is about, and not the face: higher, it would lie on whoever stands behind, above all when a blow has bent its owner.</summary>
    private static Vector3 OnBody(TacticsUnitController figure, float height = WaistHeight) =>
        Vector3.Lerp(figure.Transform.Position, figure.UIDispPosition + GaugeLift, height);

    /// <summary>What changes at a place stands together, one line below the other.</summary>
    private void AddChange(Vector3 position, Transform? sign)
    {
        if (sign is not RectTransform line) return;
        if (mChanges.GetValueOrDefault(position).OrNull() is not { } group)
        {
            foreach (var place in mChanges.Where(static entry => !entry.Value).Select(static entry => entry.Key).ToArray()) mChanges.Remove(place);
            mChanges[position] = group = new GameObject("Changes", typeof(RectTransform), typeof(DelayStart));
            var figure = FigureAt(position);
            if (figure is not null) PopupOver(figure, group, 0, OnFigure);
            else PopupOverGauge(group, position, 0);
            // Over the large unit's head, it would seem to be about that one.
            if (figure?.Unit is { } hidden && Camera.Main is { } camera && Overlap(figure, camera) == Overlaps.Behind)
                AddChange(position, CreateChange(hidden.UnitParam.name, isWorse: false));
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
}
