namespace VIDA;

// What the player orders: what is being chosen now, and who hears of touches.
public partial class SceneBattle
{
    internal TargetSelectorParam mTargetSelectorParam;

    /// <summary>The unit that the order is aimed at.</summary>
    internal Unit? mSelectedTarget;

    /// <summary>The ability whose skills are listed.</summary>
    internal AbilityData? UIParam_CurrentAbility;

    /// <summary>The order may be given to the present target.</summary>
    internal bool UIParam_TargetValid;

    /// <summary>The state that is being left leads back to the skill list.</summary>
    internal bool mIsBackSelectSkill;
    internal bool mIsUnitChgActive;

    /// <summary>The next choice of a command is the event of the unit's cell.</summary>
    internal bool mAutoActivateGimmick;
    internal bool mMapViewMode;

    /// <summary>Where the user of the skill will face: towards the middle of what it hits.</summary>
    internal EUnitDirection mSkillDirectionByKouka;

    /// <summary>Where the unit began its turn.</summary>
    internal int mCurrentUnitStartX, mCurrentUnitStartY;

    /// <summary>Whom the unit could strike from where it stands now.</summary>
    internal readonly List<TacticsUnitController> mHotTargets = [];
    internal int mNumHotTargets;

    /// <summary>Whom the player looks at while he looks round.</summary>
    internal TacticsUnitController? mMapModeFocusedUnit;
    internal Unit? mLastPlayerSideUseSkillUnit;
    internal MoveInput? mMoveInput;
    internal InGameMenu? mInGameMenu;
    internal TouchController? mTouchController;

    // Set by the active state.
    internal GridClickEvent? mOnGridClick;
    internal UnitClickEvent? mOnUnitClick;
    internal ScreenClickEvent? mOnScreenClick;
    internal UnitFocusEvent? mOnUnitFocus;
    internal StateTransitionRequest? mOnRequestStateChange;

    public delegate void SelectTargetCallback();
    public delegate void SelectTargetPositionWithSkill(int x, int y, SkillData skill, bool bUnitTarget);
    public delegate void SelectTargetPositionWithItem(int x, int y, ItemData item);
    public delegate void GridClickEvent(Grid grid);
    public delegate void UnitClickEvent(TacticsUnitController controller);
    public delegate void ScreenClickEvent(Vector2 screenPosition);
    public delegate void UnitFocusEvent(TacticsUnitController? controller, Grid? focus_grid);
    public delegate void StateTransitionRequest(StateTransitionTypes type);

    public enum StateTransitionTypes
    {
        Forward = 0,
        Back = 1,
    }

    /// <summary>What to aim, and whom to tell.</summary>
    public struct TargetSelectorParam
    {
        public ItemData? Item;

        /// <summary>None when the player only looks round.</summary>
        public SkillData? Skill;
        public SelectTargetCallback? OnCancel;

        /// <summary><see cref="SelectTargetPositionWithSkill"/> or <see cref="SelectTargetPositionWithItem"/>.</summary>
        public Delegate? OnAccept;
        public Unit? DefaultTarget;
        public bool AllowTargetChange;
        public bool IsThrowTargetSelect;
        public Unit? DefaultThrowTarget;
        public Unit? ThrowTarget;
    }

    /// <summary>The player has switched on automatic play amid an order. Each choice then leads back to the commands, from where the machine goes on.</summary>
    private bool IsOrderDropped => Core.RequestAutoBattle && !Core.IsMultiPlay && !IsPause();

    public MoveInput? VirtualStickMoveInput => mMoveInput;

    public GameObject? continueWindowRes => mContinueWindowRes.OrNull();

    /// <summary>A choice that the display's back button leaves.</summary>
    private abstract class State_Choice : State<SceneBattle>
    {
        public override void Update(SceneBattle self)
        {
            if (self.IsOrderDropped) self.GotoPreviousState();
        }
    }
}
