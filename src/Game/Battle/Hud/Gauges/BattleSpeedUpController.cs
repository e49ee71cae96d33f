namespace VIDA;

/// <summary>One toggle that doubles the pace of the whole battle, whatever speed is chosen beside it.</summary>
public class BattleSpeedUpController : Component
{
    private const float speedMul = 2;
    private const string Key = "SPEED_UP";

    public Toggle? speedUp;

    public bool isSpeedUpAllowed => GameUtility.GetCurrentScene() != GameUtility.EScene.BATTLE_MULTI &&
        SceneBattle.Instance.OrNull()?.CurrentQuest is { } quest && (quest.CheckAllowedAutoBattle() || quest.type == QuestTypes.Arena);

    public void ToggleSpeedUp(bool enabled)
    {
        PlayerPrefsUtility.SetInt(Key, enabled ? 1 : 0);
        SetPace(enabled ? speedMul : 1);
    }

    // A battle that rests takes the pace up when it goes on.
    private static void SetPace(float value)
    {
        TimeManager.SetTimeScaleWithPrevSaved(TimeManager.TimeScaleGroups.Game, value);
        if (SceneBattle.Instance.OrNull()?.IsPause() == true) TimeManager.SetTimeScale(TimeManager.TimeScaleGroups.Game, 0);
    }

    protected override void Start()
    {
        if (!speedUp) return;
        bool allowed = isSpeedUpAllowed;
        speedUp!.GameObject.SetActive(allowed);
        if (allowed)
        {
            bool on = PlayerPrefsUtility.GetInt(Key) == 1;
            GameUtility.SetToggle(speedUp, on);
            ToggleSpeedUp(on);
        }
        else
        {
            SetPace(1); // the last battle may have been faster
        }
        speedUp.Changed.Add(ToggleSpeedUp);
    }
}
