using static VIDA.Showing;

namespace VIDA;

/// <summary>The way into the game of cards: it tells the rules, and whether the player may still pick.</summary>
[Pin(InCheck, "IsEnable", PinTypes.Input), Pin(Open, "Enable", PinTypes.Output), Pin(Over, "Disable", PinTypes.Output), Pin(NextDay, "A new day after a game", PinTypes.Output)]
public class DrawCardEventWindow : DayScreen
{
    public const int InCheck = 1, Open = 101, Over = 111, NextDay = 112;

    public GameObject? RuleWindow, DrawCard, GameStart;
    public Label? RuleText;

    public override void Activated(int pinID)
    {
        if (pinID != InCheck) return;
        foreach (var part in new[] { RuleWindow, DrawCard, GameStart }) Reveal(part, false);
        if (DrawCardParam.GetActiveDrawCardParam() is { } game) Put(RuleText, Words("sys.DRAWCARD_RULE", game.DrawCardList.Count));
        Fire(DrawCardParam.DrawCardActive ? Open : Over);
    }

    protected override void BeginDay()
    {
        if (!DrawCardParam.DrawCardActive) Fire(NextDay);
    }
}
