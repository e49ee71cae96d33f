using System.Globalization;
using System.Numerics;
using Engine;
using VIDA;

namespace Tessaril;

// A player who fights by hand and is all thumbs.
internal sealed partial class Visit
{
    private const int PatienceWithTurn = 40, LongestLook = 60;

    private static readonly string[] Surrenders = ["Give up", "Leave", "End practice", "Skip to", "Surrender", "Withdraw"];

    /// <summary>Battles go the same way each time, since a script can't wait for what only mostly happens.</summary>
    private static int? BattleSeed => int.TryParse(Environment.GetEnvironmentVariable("TESSARIL_SEED") ?? "1", CultureInfo.InvariantCulture, out int seed) ? seed : null;

    private readonly Random? restlessness = int.TryParse(Environment.GetEnvironmentVariable("TESSARIL_FIDGET"), CultureInfo.InvariantCulture, out int seed) ? new(seed) : null;
    private (string State, int Left) watched = ("", 0);

    /// <summary>A state of battles, and the button that is pressed so many frames after one has come to it.</summary>
    private (string State, string Button, int Frames)? moment;

    /// <summary>
    /// Presses tiles, units, buttons and keys of a battle in any order and at any moment, sometimes twice, until it is decided. Besides whatever
    /// fails when one roams, a turn that can't be ended any more ends the visit, and so does a figure that doesn't stand where its unit is.
    /// </summary>
    private void Fight(int steps, int seed)
    {
        var dice = new Random(seed);
        int turn = 0, spent = 0;
        Await("Somebody’s turn begins", static () => SceneBattle.Instance.OrNull() is { UnitStartCountTotal: > 0 });
        Stray(steps, () =>
        {
            if (SceneBattle.Instance.OrNull() is not { Battle: { } battle } scene || IsDecided(scene)) return false;
            if (turn != scene.UnitStartCountTotal) (turn, spent) = (scene.UnitStartCountTotal, 0);
            if (scene.StateName == "State_MapCommandV2" && battle.Units.Find(unit => unit != battle.CurrentUnit && IsMisplaced(scene, unit)) is { } lost)
                errors.Add($"{lost.UnitName} isn’t shown as it is: {(lost.IsDead ? "beaten" : $"at {lost.x} {lost.y}")}.");
            if (++spent < PatienceWithTurn) Fumble(scene, battle, dice);
            else PassTurn(scene);
            if (dice.Next(2) == 0) AwaitChange(scene);
            visitor.Frames(dice.Next(6) * dice.Next(7));
            return true;
        });
        if (errors.Count == 0 && SceneBattle.Instance.OrNull() is { } left && !IsDecided(left)) PassTurn(left); // what is open would hold the battle
    }

    /// <summary>Until the battle turns to something else, which is when a click is least expected.</summary>
    private void AwaitChange(SceneBattle scene)
    {
        string state = scene.StateName;
        for (int left = LongestLook; left > 0 && scene && scene.StateName == state; left--) visitor.Frames(1);
    }

    /// <summary>
    /// For each frame of a battle that the machine fights: presses the button for whose moment the script waits, or anything if the player can't
    /// keep still. Then the machine goes on.
    /// </summary>
    private void Interfere()
    {
        if (moment is null && restlessness is null || SceneBattle.Instance.OrNull() is not { UnitStartCountTotal: > 0, Battle: { } battle } scene) return;
        if (scene.StateName != watched.State) watched = (scene.StateName, moment?.Frames ?? restlessness!.Next(6) * restlessness.Next(7));
        else watched.Left--;
        if (watched.Left < 0 && watched.Left % LongestLook == 0) GoOn(scene);
        else if (watched.Left != 0 || IsDecided(scene)) return;
        else if (moment is not { } wanted) Fumble(scene, battle, restlessness!);
        else if (wanted.State == watched.State) TapIfThere(wanted.Button);
    }

    /// <summary>Closes whatever holds the battle, also while its last blow is still to be seen, and leaves the rest to the machine.</summary>
    private void GoOn(SceneBattle scene)
    {
        if (scene.IsPause() || !IsDecided(scene) && scene.StateName.Contains("Select", StringComparison.Ordinal)) visitor.Back();
        LeaveToMachine();
    }

    private static bool IsDecided(SceneBattle scene) => scene.Battle?.GetQuestResult() != BattleCore.QuestResult.Pending;

    private static bool IsMisplaced(SceneBattle scene, Unit unit)
    {
        if (unit.IsSub || !unit.IsEntry || unit.IsJump || unit.IsGimmick && !unit.IsBreakObj || unit.IsUnitFlag(EUnitFlag.UnitTransformed)) return false;
        bool isShown = scene.FindUnitController(unit) is { GameObject.ActiveInHierarchy: true, IsVisible: true };
        return isShown == unit.IsDead ||
            isShown && Vector3.Distance(scene.FindUnitController(unit)!.Transform.Position, scene.CalcGridCenter(scene.Battle!.GetUnitGridPosition(unit))) > 0.15f;
    }

    private void Fumble(SceneBattle scene, BattleCore battle, Random dice)
    {
        int kind = dice.Next(16);
        switch (kind)
        {
            case 0:
                Remember("back");
                visitor.Back();
                return;
            case 1:
                Remember("Enter");
                visitor.Press(EditKey.Enter);
                return;
            case 2:
                var way = new Vector2(dice.Next(3) - 1, dice.Next(3) - 1);
                Remember($"steer {way}");
                visitor.Steer(way, dice.Next(5, 40));
                return;
            case 3:
                Remember("drag");
                visitor.Drag(Anywhere(dice), Anywhere(dice), dice.Next(2, 20));
                return;
        }
        var choices = Choices();
        choices.RemoveAll(static choice => Array.Exists(Surrenders, choice.Name.Contains));
        var (x, y) = dice.Next(2) == 0 ? (dice.Next(battle.CurrentMap!.Width), dice.Next(battle.CurrentMap.Height))
            : battle.Units[dice.Next(battle.Units.Count)] is var unit ? (unit.x, unit.y) : default;
        var (name, place) = kind < 10 || choices.Count == 0 ? ($"cell {x} {y}", BattleOrders.OnScreen(scene.CalcGridCenter(x, y))) : choices[dice.Next(choices.Count)];
        Remember(name);
        visitor.Tap(place, dice.Next(10) == 0 ? HeldFrames : 2);
        if (dice.Next(5) == 0) visitor.Tap(place, 1);
    }

    /// <summary>Does what players do who only want their turn to end.</summary>
    private void PassTurn(SceneBattle scene)
    {
        int turn = scene.UnitStartCountTotal, looks = 0;
        Remember("end the turn");
        Await("The turn ends", () =>
        {
            if (!scene || IsDecided(scene) || scene.UnitStartCountTotal != turn && !scene.IsPause()) return true;
            if (++looks % 4 != 0) return false;
            if (scene.StateName == "State_InputDirection" && !scene.IsPause()) visitor.Press(EditKey.Enter);
            else if (visitor.CanTap("End turn")) visitor.Tap("End turn");
            else visitor.Back();
            return false;
        });
    }

    private static Vector2 Anywhere(Random dice) => new(dice.Next((int)Viewport.Width), dice.Next((int)Viewport.Height));
}
