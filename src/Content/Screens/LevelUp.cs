/*
 * Builds the window for a risen player level and the flow step that decides whether to show it.
 * Window stacks the old and new level, three figures that may have grown, and lines for what has
 * opened, and hands each part to PlayerLevelUpList. The values aren't written here: labels are
 * bound to parameter types. A screen calls IfRisen and links to the node it returns.
 */
using Content.Guide;

namespace Content.Screens;

/// <summary>The player has risen: by how much, what grew with it, and what has opened.</summary>
internal static class LevelUp
{
    private const int UnlockRows = 6;

    [Tree("UI/PlayerLevelUp")]
    public static GameObject Window()
    {
        var window = Ui.Window<PlayerLevelUpList>("PlayerLevelUp", WindowSize.Medium).Plays(Motions.Dialog());
        Ui.Header(window, "sys.LEVEL_RISEN_TITLE");
        window.Greets(Greeting.LevelUp);
        var level = Ui.Line(window, 18, Align.MiddleCenter).Named("Level").Size(height: 190);
        Summons.Kiln.Rays(level, 0, 0, 330).Color = Skin.Yolk with { A = 0.8f };
        Ui.Icon(level, Emblem.Pip, 44);
        Ui.Word(level, "Lv", TextLook.Title);
        Ui.Value(level, ParameterTypes.PLAYERLEVELUP_LEVEL, TextLook.Title).Color = Skin.Slate;
        Ui.Icon(level, Sign.Next, 30).Color = Skin.Slate;
        Ui.Value(level, ParameterTypes.PLAYERLEVELUP_LEVELNEXT, TextLook.KeyNumber).Color = Skin.Cobalt;
        Ui.Icon(level, Emblem.Pip, 44);
        window.Level = level.GameObject;

        var grown = Ui.Panel(window, Plate.Inset, 16, 8);
        // There is no earlier value to compare with here, so null leaves out the old number and
        // the arrow.
        window.StaminaCurrent = Figure(grown, "Stamina now", null, ParameterTypes.PLAYERLEVELUP_STAMINA);
        window.StaminaMax = Figure(grown, "Stamina limit", ParameterTypes.PLAYERLEVELUP_STAMINAMAX, ParameterTypes.PLAYERLEVELUP_STAMINAMAXNEXT);
        window.FriendSlotMax = Figure(grown, "Friends limit", ParameterTypes.PLAYERLEVELUP_FRIENDNUM, ParameterTypes.PLAYERLEVELUP_FRIENDNUMNEXT);
        var sides = Ui.Columns(window, 1, 1);
        window.UnlockInfo = [.. Enumerable.Range(0, UnlockRows).Select(index => Opened(sides[index % 2], index))];
        window.Ahead = Ui.Text(window, "", TextLook.Secondary);

        Ui.Space(window);
        Ui.Button(Ui.Footer(window), "Continue", ButtonKind.Yolk).Named("Onward").Size(width: 240).GoesBack().Click("LEVELUP_CLOSE");
        // The button raises this event, and the event leads to the exit Closed, where the opening
        // screen can go on.
        window.Event("LEVELUP_CLOSE").Link(window.Exit("Closed"));
        return window.GameObject;
    }

    /// <summary>Shows the window if the last battle raised the player. Input 0 of the answer starts that.</summary>
    public static FlowNode IfRisen(Component screen)
    {
        var check = screen.Node<FlowNode_PlayerLevelUp>();
        // Only the pin for a risen player leads to the popup, so otherwise no window is made.
        check.Link(FlowNode_PlayerLevelUp.PIN_OUT_RISEN, screen.Popup(Window), "Create");
        return check;
    }

    /// <summary>
    /// The whole line is returned, so that the window can treat name, numbers and arrow as one.
    /// </summary>
    private static GameObject Figure(EngineObject parent, string name, ParameterTypes? before, ParameterTypes now)
    {
        var line = Ui.Line(parent, 10).Named(name);
        Ui.Text(line, name, TextLook.Strong).Grow();
        if (before is { } old)
        {
            Ui.Value(line, old, TextLook.Secondary);
            Ui.Icon(line, Sign.Next, 16).Color = Skin.Slate;
        }
        Ui.Value(line, now, TextLook.Number).Color = Skin.Copper;
        return line.GameObject;
    }

    private static GameObject Opened(EngineObject parent, int index)
    {
        var line = Ui.Line(parent, 8).Named("Opened");
        Ui.Icon(line, Sign.Spark, 22).Color = Skin.Cobalt;
        Ui.Text(line, "Now open:", TextLook.Secondary).Wrap = false;
        // The index tells the label which of the opened things it stands for, so each line needs a
        // different one.
        Ui.Text(line, "", TextLook.Strong).Grow().Shows(ParameterTypes.PLAYERLEVELUP_UNLOCKINFO, index);
        return line.GameObject;
    }
}
