using EventType = VIDA.ActionCall.EventType;

namespace VIDA;

/// <summary>Asks before a battle how the machine shall fight for the player.</summary>
public class AutoBattleSetting : Component
{
    public Toggle? Auto, Treasure, NoSkills;

    /// <summary>What slows a battle down, whoever gives the orders.</summary>
    public Toggle? SkillScenes, CloseUps;

    /// <summary>Shown while the player fights without the machine.</summary>
    public GameObject? Off;

    /// <summary>Shown where the first victory has to be the player's own.</summary>
    public GameObject? Prohibited;

    private readonly SerializeValueList values = new();

    protected override void Start()
    {
        foreach (var (key, toggle) in new[] { ("btn_auto", Auto), ("btn_treasure", Treasure), ("btn_skill", NoSkills) }) values.AddField(key, toggle);
        foreach (var (key, sign) in new[] { ("off", Off), ("item", Prohibited) }) values.AddField(key, sign);
        Tell(EventType.START);
        ConfigWindow.Keep(SkillScenes, GameUtility.Config_DirectionCut);
        ConfigWindow.Keep(CloseUps, GameUtility.Config_ZoomEffect);
        foreach (var toggle in new[] { Auto, Treasure, NoSkills }) toggle.OrNull()?.Changed.Add(_ => Tell(EventType.UPDATE));
    }

    private void Tell(EventType moment) => PartyWindow2.Instance?.OnAutoBattleSetting("SETTING", moment, values);
}
