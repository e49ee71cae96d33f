using static VIDA.MissionPlace;

namespace VIDA;

/// <summary>A window of the board that is made of missions: it has them claimed, or leads to where they are done.</summary>
[Pin(PIN_INIT, "Initialize", PinTypes.Input, 0)]
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(PIN_REWARD_CHECK, "Check Reward", PinTypes.Output, 2000)]
[Shortcut(2001, "Go to gacha", Gacha), Shortcut(2002, "Go to quest", Quest, Elite), Shortcut(2003, "Go to buy gold", BuyGold)]
[Shortcut(2004, "Go to enhancement", Equipment), Shortcut(2005, "Go to multi", Multi, ShopMulti), Shortcut(2006, "Go to event", MissionPlace.Event)]
[Shortcut(2007, "Go to arena", Arena, ShopArena), Shortcut(2008, "Go to DravoID", Account), Shortcut(2013, "Go to shop normal", Shop, ShopTabi, ShopKimagure)]
[Shortcut(2020, "Go to shop kakera", ShopPieces), Shortcut(2021, "Go to shop artifact", ArtifactTransmute, ArtifactStrength, ArtifactEvolve, ArtifactLevel, ShopArtifact)]
[Shortcut(2025, "Go to unit", Units, UnitLevel, UnitJob, Ability, AbilitySet), Shortcut(2026, "Go to tower", Tower), Shortcut(2027, "Go to shop limited", ShopLimited)]
[Shortcut(2028, "Go to shop event", ShopEvent), Shortcut(2029, "Go to review", Review), Shortcut(2030, "Go to versus", Versus), Shortcut(2031, "Go to multi tower", MultiTower)]
[Shortcut(2032, "Go to chara quest", CharacterQuest), Shortcut(2033, "Go to event begineer", BeginnerQuest), Shortcut(2034, "Go to begineer top", Tips)]
[Shortcut(2035, "Go to concept card", Cards), Shortcut(2036, "Go to quest ordeal", Ordeal), Shortcut(2037, "Go to home", Home), Shortcut(2038, "Go to news", News)]
[Shortcut(2039, "Go to friend", Friends), Shortcut(2040, "Go to Genesis", Genesis), Shortcut(2041, "Go to Advance", Advance), Shortcut(2042, "Go to Duel", Duel)]
[Shortcut(9040, "Ulmy: FBLogin", SignIn)]
public abstract class EventMissionWindow : EventBoardWindow, IFlowInterface
{
    public const int PIN_INIT = 0, PIN_REFRESH = 1, PIN_REWARD_CHECK = 2000;

    protected static GameManager Hub => GameManager.Instance;

    public virtual void Activated(int pinID)
    {
        if (pinID == PIN_INIT) Initialize();
        if (pinID is PIN_INIT or PIN_REFRESH) Refresh();
    }

    public void HandleTrophyParam(TrophyParam? trophy)
    {
        if (trophy is null) return;
        if (!StateOf(trophy).IsClaimable) new MissionShortcuts(this, MissionShortcuts.Manner.EventBoard).Follow(trophy);
        else if (MissionChoice.Select(trophy)) FlowNode_GameObject.ActivateOutputLinks(this, PIN_REWARD_CHECK);
        else Refresh();
    }

    public abstract void Refresh();

    protected abstract void Initialize();

    protected static TrophyState StateOf(TrophyParam trophy) => Hub.Player.TrophyData.GetTrophyCounter(trophy, true);

    protected static int Goal(TrophyParam trophy) => trophy.Objectives[0].RequiredCount;

    protected static IEnumerable<TrophyParam> Missions(IEnumerable<string>? inames) => (inames ?? []).Select(Hub.MasterParam.GetTrophy).OfType<TrophyParam>();

    /// <summary>How many steps lie behind a count, with the fraction of the next.</summary>
    protected static float StepsAt(int count, IEnumerable<TrophyParam> steps)
    {
        float passed = 0;
        int from = 0;
        foreach (int goal in steps.Select(Goal))
        {
            passed += goal <= count ? 1 : Math.Max(0, count - from) / (float)Math.Max(1, goal - from);
            from = goal;
        }
        return passed;
    }

    /// <summary>One button for each step; only a step that is due answers.</summary>
    protected void ShowSteps(GameObject? template, IEnumerable<TrophyParam> steps)
    {
        template.ClearCopies();
        foreach (var step in template ? steps : [])
        {
            var button = template!.AddChoice(step, _ => OnRewardSelect(step));
            button.Get<EventMilestoneOverallButton>()!.SetOverallButton(step, StateOf(step));
        }
    }

    private void OnRewardSelect(TrophyParam step)
    {
        if (StateOf(step).IsClaimable) HandleTrophyParam(step);
    }
}
