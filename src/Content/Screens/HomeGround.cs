/*
 * Builds two windows about the skills that jobs have on their home ground: one lists the jobs for
 * a ground, the other the grounds for a job. Each puts a dialog on a sheet and the effect
 * component on that same sheet, then gives the component a hidden row as template and the row's
 * parent to hold the copies. The rows only say which parameter each label shows.
 */
using Content.Units;

namespace Content.Screens;

/// <summary>Who is at home on a quest's ground, and what that does. The party's screen opens it, and a battle's rest.</summary>
internal static class HomeGround
{
    public const string Path = "UI/MapEffect", JobPath = "UI/MapEffectJob";

    [Tree(Path)]
    private static GameObject Window()
    {
        var top = Ui.Sheet("MapEffect");
        var window = Ui.Dialog<RectTransform>("Ground", WindowSize.Medium);
        window.SetParent(top.Transform, keepWorld: false);
        var effect = top.Add<MapEffectQuest>();
        effect.Title = Ui.Header(window, "The ground", close: "MAPEFFECT_CLOSE");
        Ui.Text(window, "Whoever has one of these jobs is at home here.", TextLook.Secondary);
        var row = Ui.Row<Image>(Ui.List(window, gap: 8), 84).Named("Job");
        Ui.Icon(row, ParameterTypes.JOB_JOBICON, 56);
        // The names get a fixed 170, so that the descriptions begin at the same place in each row
        // and grow into the rest.
        var job = Ui.Stack(row, 2).Size(width: 170);
        Ui.Value(job, ParameterTypes.JOB_NAME, TextLook.Heading);
        Ui.Value(job, ParameterTypes.SKILL_NAME, TextLook.Secondary);
        Ui.Value(row, ParameterTypes.SKILL_DESCRIPTION).Grow();
        (effect.GoMapEffectParent, effect.GoMapEffectBaseItem) = (row.Transform.Parent!.GameObject, row.Hidden().GameObject);
        // The header's button raises this name, so the two strings must match. What is removed is
        // effect, which sits on the sheet around the dialog.
        window.Event("MAPEFFECT_CLOSE").Removes("Triggered", effect);
        return top;
    }

    /// <summary>The other way round: on which grounds a job is at home.</summary>
    [Tree(JobPath)]
    private static GameObject Job()
    {
        var top = Ui.Sheet("MapEffectJob");
        var window = Ui.Dialog<RectTransform>("Grounds", WindowSize.Medium);
        window.SetParent(top.Transform, keepWorld: false);
        var effect = top.Add<MapEffectJob>();
        Ui.Header(window, "At home", close: "MAPEFFECT_JOB_CLOSE");
        Ui.Value(window, ParameterTypes.JOB_DESC_CH, TextLook.Strong);
        Ui.Value(window, ParameterTypes.JOB_DESC_OT);
        Ui.Text(window, "On these grounds, the job has a skill of its own.", TextLook.Secondary);
        var row = Ui.Row<Image>(Ui.List(window, gap: 8), 84).Named("Ground");
        var names = Ui.Stack(row, 2).Size(width: 230);
        Ui.Value(names, ParameterTypes.ME_UI_NAME, TextLook.Heading);
        Ui.Value(names, ParameterTypes.SKILL_NAME, TextLook.Secondary);
        Ui.Value(row, ParameterTypes.SKILL_DESCRIPTION).Grow();
        (effect.GoMapEffectParent, effect.GoMapEffectBaseItem) = (row.Transform.Parent!.GameObject, row.Hidden().GameObject);
        window.Event("MAPEFFECT_JOB_CLOSE").Removes("Triggered", effect);
        return top;
    }
}
