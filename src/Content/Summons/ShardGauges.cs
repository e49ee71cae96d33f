namespace Content.Summons;

/// <summary>The plate on which new shards count towards a unit's awakenings.</summary>
internal static class ShardGauges
{
    /// <param name="stays">It stands in a window, and goes with that.</param>
    public static T Make<T>(EngineObject parent, float x, float y, bool stays = false) where T : UnitShardGauge
    {
        var top = Kiln.Group(parent, "UnitShard_gauge", x, y, 500, 170);
        var gauge = top.GameObject.Add<T>();
        gauge.WaitGaugeActionStarted = 0.15f;
        gauge.WaitGaugeActioned = 0.03f;
        gauge.WaitRebirthStarActioned = 0;
        gauge.WaitRebirthTextActioned = 0;
        (gauge.ShardAnimSpan, gauge.GaugeUpAnimSoundList) = (0.12f, ["SE_0031"]);

        var plate = Ui.Panel(top, Plate.Card, 18, 10).Named("Plate").Cover();
        var line = Ui.Line(plate, 6);
        gauge.unit_icon = Ui.Picture(line).Size(52, 52);
        gauge.ShardName = Ui.Text(line, "", TextLook.Heading).Grow();
        gauge.ShardCurrent = Ui.Text(line, "0", TextLook.Name);
        Ui.Text(line, "/", TextLook.Secondary);
        gauge.ShardNext = Ui.Text(line, "0", TextLook.Number);
        gauge.ShardGauge = Ui.Gauge(plate, GaugeKind.Jewel, 0);
        var stars = Ui.Line(plate, 8, Align.MiddleCenter).Named("Stars").Size(height: 28);
        (gauge.rebirthstar_root, gauge.rebirthstar_template) = (stars.GameObject, Stars(stars).Hidden().GameObject);

        var notice = Ui.Clear(top, "Notice");
        var tag = Ui.Tag(notice, Align.UpperCenter, 0, 16, look: TagLook.Good).Named("Rebirth_txtanim");
        Ui.Word(tag, "sys.KILN_CAN_AWAKEN");
        tag.Plays(new MotionGraph().State("popping", new MotionClip().Zoom(0.6f, 1, 0.18f, Ease.Pop).Last(0.25f)));
        gauge.Rebirthtext_root = notice.Hidden().GameObject;

        var job = Ui.Panel(top, Plate.Row_Chosen, 18, 4).Named("Job").Cover();
        job.Get<ColumnLayout>()!.ChildAlign = Align.MiddleCenter;
        (gauge.JobName, gauge.JobComment) = (Ui.Text(job, "", TextLook.Title, Align.MiddleCenter), Ui.Text(job, "", align: Align.MiddleCenter));
        return gauge.Plays(new MotionGraph()
            .State("UnitShard_gauge", new MotionClip().Show(false, "Job").Fade(0, 1, 0.15f).Move(new(0, -24), default, 0.2f))
            .State("UnitShard_gauge_jobopen_start", new MotionClip().Show(true, "Job").Zoom(0.8f, 1, 0.25f, Ease.Pop, "Job"))
            .State("UnitShard_gauge_jobopen_loop").State("UnitShard_gauge_jobopen_end")
            .State("closing", stays ? new MotionClip().Last(0.6f) : new MotionClip().Fade(1, 1, 0).Fade(1, 0, 0.15f, begin: 0.6f))
            .State("closed", stays ? new MotionClip().Show(false, "Job") : null)
            .Then("UnitShard_gauge_jobopen_start", "UnitShard_gauge_jobopen_loop").Then("closing", "closed")
            .Go("UnitShard_gauge_jobopen_start", "jobopen_start").Go("UnitShard_gauge_jobopen_end", "jobopen_end")
            .Go("closed", "jobopen_close").Go("closing", "close"));
    }

    private static RectTransform Stars(RowLayout line)
    {
        const float side = 19, step = 16;
        var group = Ui.Make<RectTransform>(line, "Five").Size(step * 5 + 3, side);
        var row = Ui.Clear(group, "Rebirth_star_anim");
        row.GameObject.Add<SoundTrigger>();
        var motion = new MotionGraph().State("rest").Go("rest", "close");
        for (int star = 1; star <= 5; star++)
        {
            string name = $"Rebirthstar_0{star}";
            Ui.Icon(row, Emblem.Pip_Empty).Place(Align.MiddleLeft, (star - 1) * step, 0, side, side);
            Ui.Image(row, Skin.Piece("team_player")).Named(name).Place(Align.MiddleLeft, (star - 1) * step, 0, side, side);
            motion.State(name, new MotionClip().Zoom(2, 1, 0.15f, path: name).Call(nameof(SoundTrigger.PlaySE), 0, "SE_0508")).Go(name, "new", star);
        }
        row.Plays(motion);
        return group;
    }
}
