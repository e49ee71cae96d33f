using System.Collections;

namespace VIDA;

/// <summary>
/// Shows one of the game's values on whatever widget it sits on. It finds the value in the data bound above it or in the game's
/// state; screens bind data, then call <see cref="UpdateAll"/>.
/// </summary>
public partial class GameParameter : Widget, IGameParameter
{
    public const int PARAMETER_CATEGORY_SIZE = 100;

    public static List<GameParameter> Instances = [];

    public ParameterTypes ParameterType = ParameterTypes.None;

    /// <summary>Which of several such things: the quest being played, or the one chosen.</summary>
    public int InstanceType;
    public int ViewType;
    public int Index;

    /// <summary>Further objects that some values switch on and off.</summary>
    public GameObject[] SerializeGameObject = [];

    private Slider? mSlider;
    private Label? mText;
    private InputField? mInputField;
    private Animator? mAnimator;
    private RawImage? mImage;
    private ImageArray? mImageArray;

    private GameTask? mUpdateCoroutine;
    private float mNextUpdateTime;

    private string mDefaultValue = "";
    private Vector2 mDefaultRangeValue;
    private Texture? mDefaultImage;
    private Sprite? mDefaultSprite;
    private bool mIsEmptyGO;
    private bool mStarted;

    public bool IsParameterType_Rune => ParameterTypeIs(ParameterTypes.RUNE_ST, ParameterTypes.RUNE_ED);
    public bool IsParameterType_Ranking => ParameterTypeIs(ParameterTypes.RANKING_ST, ParameterTypes.RANKING_ED);
    public bool IsParameterType_CombatPower => ParameterTypeIs(ParameterTypes.COMBATPOWER_ST, ParameterTypes.COMBATPOWER_ED);
    public bool IsParameterType_TruthEquipment => ParameterTypeIs(ParameterTypes.TRUTH_EQUIPMENT_ST, ParameterTypes.TRUTH_EQUIPMENT_ED);

    /// <summary>Whether there is code that shows this value.</summary>
    public static bool Fills(ParameterTypes type) => ValueTable.Of(type) is not null;

    /// <summary>Refreshes every widget below an object. What hangs under a hidden panel waits until that opens.</summary>
    public static void UpdateAll(GameObject root)
    {
        foreach (var widget in root.AllInChildren<IGameParameter>(inactive: true))
        {
            if (widget is GameParameter own && !own.IsReachable) continue;
            widget.UpdateValue();
        }
    }

    /// <summary>For values of the whole game, such as the player's gold, after they changed.</summary>
    public static void UpdateValuesOfType(ParameterTypes type)
    {
        foreach (var parameter in Instances.ToArray())
            if (parameter && parameter.ParameterType == type) parameter.UpdateValue();
    }

    public virtual void UpdateValue()
    {
        if (GameObject.ActiveInHierarchy || ValueTable.RefreshesHidden(ParameterType)) InternalUpdateValue();
    }

    public void InternalUpdateValue() => ValueTable.Of(ParameterType)?.Invoke(this);

    /// <summary>For widgets that show values of their own.</summary>
    public virtual void BatchUpdate()
    {
    }

    /// <summary>Refreshes again after so many seconds; values that count down ask for it each time.</summary>
    public void SetUpdateInterval(float interval)
    {
        if (!GameObject.ActiveInHierarchy) return;
        if (interval <= 0)
        {
            StopTimer();
            return;
        }
        mNextUpdateTime = Clock.Now + interval;
        mUpdateCoroutine ??= StartTask(UpdateTimer());
    }

    /// <summary>Puts back what the author of the screen had set.</summary>
    public void ResetToDefault()
    {
        if (mText) mText!.Text = mDefaultValue.Contains('.') && mText is not LText ? LocalizedText.Get(mDefaultValue) : mDefaultValue;
        else if (mSlider) (mSlider!.Max, mSlider.Value) = (mDefaultRangeValue.Y, mDefaultRangeValue.X);
        else if (mInputField) mInputField!.Text = mDefaultValue;
        else if (mImage) mImage!.Texture = mDefaultImage;
        else if (mImageArray) mImageArray!.Sprite = mDefaultSprite;
    }

    public void ToggleChildren(bool visible)
    {
        for (int i = 0; i < Transform.ChildCount; i++) Transform.Child(i).GameObject.SetActive(visible);
    }

    /// <summary>Shows or hides an object that has nothing to write on.</summary>
    public void ToggleEmpty(bool visible)
    {
        if (mIsEmptyGO) GameObject.SetActive(visible);
    }

    public bool ParameterTypeIs(ParameterTypes start, ParameterTypes end) => start < ParameterType && ParameterType <= end;

    protected override void Awake()
    {
        Instances.Add(this);
        mText = this.Get<Label>();
        mSlider = this.Get<Slider>();
        mInputField = this.Get<InputField>();
        mAnimator = this.Get<Animator>();
        mImage = this.Get<RawImage>();
        mImageArray = this.Get<ImageArray>();

        if (mText) mDefaultValue = mText!.Text;
        else if (mSlider) mDefaultRangeValue = new(mSlider!.Value, mSlider.Max);
        else if (mInputField) mDefaultValue = mInputField!.Text;
        else if (mImage) mDefaultImage = mImage!.Texture;
        else if (mImageArray) mDefaultSprite = mImageArray!.Sprite;
        else mIsEmptyGO = true;
    }

    protected override void OnEnable()
    {
        StopTimer();
        if (mStarted) UpdateValue();
    }

    protected override void Start()
    {
        mStarted = true;
        UpdateValue();
    }

    protected override void OnDestroy() => Instances.Remove(this);

    // A widget that hid itself is reached, what lies below a hidden panel is not.
    private bool IsReachable => GameObject.ActiveInHierarchy || Transform.Parent?.GameObject.ActiveInHierarchy == true;

    private void StopTimer()
    {
        mUpdateCoroutine?.Stop();
        mUpdateCoroutine = null;
    }

    private IEnumerator UpdateTimer()
    {
        while (true)
        {
            while (Clock.Now < mNextUpdateTime) yield return null;
            InternalUpdateValue();
            if (Clock.Now < mNextUpdateTime) continue;
            mUpdateCoroutine = null;
            yield return null;
            yield break;
        }
    }
}
