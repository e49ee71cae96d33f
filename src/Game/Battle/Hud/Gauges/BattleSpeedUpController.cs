namespace VIDA;

/// <summary>One toggle that doubles the speed of the whole game.</summary>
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
        TimeManager.SetTimeScaleWithPrevSaved(TimeManager.TimeScaleGroups.Game, enabled ? speedMul : 1);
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
        speedUp.Changed.Add(ToggleSpeedUp);
    }
}
