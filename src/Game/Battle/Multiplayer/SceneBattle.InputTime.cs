namespace VIDA;

// Where others wait, a turn has only so much time.
public partial class SceneBattle
{
    private const float MULTI_PLAY_INPUT_TIME_LIMIT_SEC = 10, MULTI_PLAY_INPUT_EXT_MOVE = 10, MULTI_PLAY_INPUT_EXT_SELECT = 10;

    private bool mShowInputTimeLimit;
    private int mThinkingPlayerIndex;

    /// <summary>Seconds left. At 0 no time runs; below, it has run out and the screens are still busy.</summary>
    public float MultiPlayInputTimeLimit { get; private set; }

    /// <summary>What the player was last given on top of it.</summary>
    public float MultiPlayAddInputTime { get; private set; }
    public bool MultiPlayExtMoveInputTime { get; private set; }
    public bool MultiPlayExtSelectInputTime { get; private set; }
    public int DisplayMultiPlayInputTimeLimit { get; private set; }
    public int GetMultiPlayInputTimeLimit => (int)MathF.Ceiling(MultiPlayInputTimeLimit);

    private static bool IsSwitchedOn(string variable) => int.TryParse(FlowNode_Variable.Get(variable), out int value) && value != 0;

    private void StartInputTime(bool runs)
    {
        MultiPlayInputTimeLimit = runs ? MULTI_PLAY_INPUT_TIME_LIMIT_SEC : 0;
        MultiPlayExtMoveInputTime = MultiPlayExtSelectInputTime = false;
    }

    /// <summary>The match is won: as soon as it would wait for orders, the turn ends, and with it the battle.</summary>
    private void EndInputTime()
    {
        if (MultiPlayInputTimeLimit > 0) MultiPlayInputTimeLimit = float.Epsilon;
    }

    /// <summary>Gives more time to move, or to choose; each once in a turn.</summary>
    private void ExtentionMultiInputTime(bool bMove)
    {
        if (MultiPlayInputTimeLimit <= 0 || (bMove ? MultiPlayExtMoveInputTime : MultiPlayExtSelectInputTime) || IsSwitchedOn("DisableTimeLimit")) return;
        if (bMove) MultiPlayExtMoveInputTime = true;
        else MultiPlayExtSelectInputTime = true;
        MultiPlayInputTimeLimit += MultiPlayAddInputTime = bMove ? MULTI_PLAY_INPUT_EXT_MOVE : MULTI_PLAY_INPUT_EXT_SELECT;
        Notices?.OnExtInput();
    }

    private bool GainMultiPlayInputTimeLimit() =>
        mState!.State is State_MapMoveSelect_Stick or State_SelectItemV2 or State_SelectSkillV2 or State_SelectGridEventV2 or State_SelectTargetV2
            or State_InputDirection or State_MapCommandV2 or State_ThrowTargetSelect &&
        Core.CurrentUnit is { IsControl: true, CastSkill: not { CastType: ECastTypes.Jump } } unit && FindUnitController(unit)?.IsJumpCant() != true &&
        !IsSwitchedOn("DisableTimeLimit");

    /// <summary>False when the time is up. It is real time, however fast the battle is shown.</summary>
    private bool CheckInputTimeLimit()
    {
        if (Core.IsResume || MultiPlayInputTimeLimit == 0) return true;
        if (MultiPlayInputTimeLimit < 0) return false;
        return !GainMultiPlayInputTimeLimit() || (MultiPlayInputTimeLimit = Math.Max(MultiPlayInputTimeLimit - Clock.UnscaledDelta, 0)) > 0;
    }

    private void SendTimeLimit()
    {
        MultiPlayInputTimeLimit = mIsWaitingForBattleSignal ? -1 : 0;
        if (mIsWaitingForBattleSignal) return;
        if (IsInState<State_MapMoveSelect_Stick>())
        {
            Core.EntryBattleMultiPlayTimeUp = true; // that state ends the walk first
            return;
        }
        var unit = Core.CurrentUnit!;
        if (!unit.IsUnitFlag(EUnitFlag.Moved) && ResetMultiPlayerTransform(unit) is { } figure)
        {
            SetCameraTarget(figure);
            SendInputMoveEnd(unit, true);
        }
        SendInputUnitTimeLimit(unit);
        CloseBattleUI();
        Core.EntryBattleMultiPlayTimeUp = true;
        GotoMapCommand();
    }

    private void ShowTimeLimit()
    {
        if (Notices is not { } notices) return;
        int seconds = mBeginMultiPlay && IsMyTurn && GainMultiPlayInputTimeLimit() ? GetMultiPlayInputTimeLimit : 0;
        if (seconds > 0 && seconds != DisplayMultiPlayInputTimeLimit)
        {
            DisplayMultiPlayInputTimeLimit = seconds;
            GameParameter.UpdateValuesOfType(ParameterTypes.MULTI_INPUT_TIME_LIMIT);
        }
        if (mShowInputTimeLimit == seconds > 0) return;
        mShowInputTimeLimit = seconds > 0;
        if (mShowInputTimeLimit) notices.ShowInputTimeLimit();
        else notices.HideInputTimeLimit();
    }

    private void ShowThinking()
    {
        bool chooses = Hub.AudienceMode
            ? IsClosedSkillNamePlate() // it stands in the same place
            : mState!.State is State_MapCommandMultiPlay or State_MapCommandVersus && !IsSwitchedOn("DisableThinkingUI");
        int seat = chooses ? Core.CurrentUnit?.OwnerPlayerIndex ?? 0 : 0;
        if (seat == mThinkingPlayerIndex) return;
        mThinkingPlayerIndex = seat;
        if (seat < 1 || seat == Core.MyPlayerIndex) Notices?.HideThinking();
        else Notices?.ShowThinking();
    }
}
