/*
 * Turns the acts of people, creatures and things into clip files and one table of their times.
 * Make runs through both groups in parallel, and each act goes to Add, which has ToClip lay the
 * frames out as tracks, adds a track for the mount if there is one, writes the file and stores a
 * row in the shared table. The table is written after both runs have ended, sorted by name, so it
 * does not depend on the order of threads. Add runs on several threads at once, so what it shares
 * must bear that.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Art.Figures;
using Art.Monsters;
using Engine;
using static Art.Figures.Skeleton;

namespace Art.Motion;

/// <summary>Writes the clips under the names that the game asks for, and a table of what happens when in them.</summary>
internal static class ClipMaker
{
    // Hair is put on the head as a copy of its template.
    private const string Hair = "Hair(Clone)/Tail";

    // It lies beside the bones, since it comes and goes with the job.
    private const string Mount = "Mount";

    private static readonly string[] perJob = ["idlefield0", "runfield0", "unit_info_idle0", "unit_info_act0",
        "idleBattleScene0", "damageBattleScene0"];

    [Makes("CHM", "Figures", "Monsters")]
    public static void Make(Output to)
    {
        var table = new ConcurrentDictionary<string, string>();
        Cast.All.AsParallel().ForAll(look =>
        {
            var joints = Bones.Select(b => Fit(look, b.From)).ToArray();
            // One job that rides is enough to give all clips of this person a mount track, also
            // those of other jobs.
            string? mount = look.Jobs.Any(static job => Jobs.Find(job).Rides) ? Mount : null;
            void Write(string name, Act act) => Add(name, act, look.Tall, joints, PathOf, first: Pelvis, mount);
            foreach (var (name, act) in Clips.OfPerson(look)) Write(look.Id + "_" + name, act);
            // Those with a trade can also do without, empty-handed.
            var idle = look.Jobs.Length > 0 ? [("none", look with { Right = Item.None, Left = Item.None })]
                : Array.Empty<(string, Look)>();
            // "none" is no real job, so the test before && keeps it from being looked up.
            foreach (var (job, dressed) in look.Dressed.Concat(idle))
                foreach (var (name, act) in Clips.OfJob(dressed, job != "none" && Jobs.Find(job).Rides)) Write($"{look.Id}_{job}_{name}", act);
            Write($"Home_{look.Id}_walk0", Field.Walk(Clips.Stand(look)));
        });
        Creatures.All.Concat(Things.All).AsParallel().ForAll(creature =>
        {
            foreach (var (name, act) in Antics.Of(creature.Moves))
            {
                // Names in perJob are written as none_ and, for creatures with a Broken form,
                // again as broken_ with the same act; other names get no prefix.
                foreach (string job in !perJob.Contains(name) ? [""] : creature.Broken is null ? ["none_"]
                    : (string[])["none_", "broken_"])
                    Add($"{creature.Id}_{job}{name}", act, 1, creature.Joints, static i => Creature.PathOf(i), first: 0);
            }
        });
        to.Write("clips.tsv", "CLIP\tSECONDS\tLOOPS\tHITS\tSHOT\tFACES\n" +
            string.Concat(table.OrderBy(static t => t.Key, StringComparer.Ordinal).Select(static t => t.Value)));

        void Add(string name, Act act, float tall, Vector3[] joints, Func<int, string> path, int first, string? mount = null)
        {
            var clip = ToClip(act.Clip, tall, joints, path, first);
            if (mount is not null) clip.Tracks = [.. clip.Tracks, Floating(mount, act.Clip, clip.Tracks[0].Times)];
            to.Write(name + ".clip", ClipFile.Write(clip));
            // The cells must keep the order of the header in Make. Hits come from the act and are
            // not read from the clip's keys, so check them when a Strike is moved.
            string[] row = [name, Text(clip.Length), act.Clip.Loops ? "1" : "0", Texts(act.Hits), act.Shot is { } shot
                ? Text(shot) : "", Faces(act.Clip)];
            table[name] = string.Join('\t', row) + "\n";
        }
    }

    /// <summary>Places of bodies change with the height of a person; turns are the same for all.</summary>
    private static AnimationClip ToClip(Clip clip, float tall, Vector3[] joints, Func<int, string> path, int first)
    {
        // A loop ends where it begins.
        Stance[] frames = clip.Loops ? [.. clip.Frames, clip.Frames[0]] : clip.Frames;
        float[] times = [.. Enumerable.Range(0, frames.Length).Select(static i => i / (float)Clip.Rate)];
        // Only height grows with tall: Hips.Y of -.1 at 1.2 becomes -.12. A node's own scale does
        // not move it, so the position is multiplied by Scale as well.
        var tracks = new List<Track>
        {
            new PositionTrack { Path = path(0),
                Values = [.. frames.SelectMany(f => Numbers((joints[0] + f.Hips * V(1, tall, 1)) * f.Scale))] },
            new ScaleTrack { Path = path(0), Values = [.. frames.SelectMany(static f => Numbers(f.Scale))] },
        };
        for (int i = first; i < joints.Length; i++)
        {
            int joint = i;
            tracks.Add(new RotationTrack { Path = path(i), Values = [.. frames.SelectMany(f => Numbers(f.Turns[joint]))] });
            // A joint gets a position track only if some frame shifts it. Shifts is then read from
            // all frames, so a clip must carry it in all of them or in none.
            if (i == 0 || !frames.Any(f => f.Shifts?[joint] is { } shift && shift != default)) continue;
            // Positions are relative to the parent, so a shift is added to the joint's offset from
            // it.
            var rest = joints[i] - joints[Creature.Nodes[i].Parent];
            tracks.Add(new PositionTrack
            {
                Path = path(i),
                Values = [.. frames.SelectMany(f => Numbers(rest + f.Shifts![joint]))]
            });
        }
        foreach (var track in tracks) track.Times = times;
        // The length follows from the frames, not the keys: a slash of 39 frames lasts 38 / 30 =
        // 1.267 s.
        return new() { Length = times[^1], Wrap = clip.Loops ? WrapMode.Loop : WrapMode.Once, Tracks = [.. tracks] };
    }

    /// <summary>
    /// A loop has one time more than it has frames, since ToClip repeats the first; the remainder
    /// leads that last time back to frame 0.
    /// </summary>
    private static PositionTrack Floating(string mount, Clip clip, float[] times) => new()
    {
        Path = mount,
        Times = times,
        Values = [.. times.Index().SelectMany(time => Numbers(V(0, clip.Frames[time.Index % clip.Frames.Length].Lift, 0)))],
    };

    /// <summary>
    /// Climbs from the bone to the root, whose Parent is below 0, and joins the names on the way
    /// back.
    /// </summary>
    private static string PathOf(int bone)
    {
        string name = bone == Tail ? Hair : Bones[bone].Name;
        return Bones[bone].Parent < 0 ? name : PathOf(Bones[bone].Parent) + "/" + name;
    }

    private static float[] Numbers(Vector3 v) => [v.X, v.Y, v.Z];

    private static float[] Numbers(Quaternion q) => [q.X, q.Y, q.Z, q.W];

    /// <summary>The numbers of the faces that a clip makes, with the times at which they begin.</summary>
    private static string Faces(Clip clip) => string.Join(' ',
        clip.Frames.Select(static (f, i) => (f.Face, Time: i / (float)Clip.Rate))
            .Where((f, i) => i == 0 || clip.Frames[i - 1].Face != f.Face).Select(static f => $"{Text(f.Time)}:{f.Face}"));

    private static string Texts(float[] numbers) => string.Join(' ', numbers.Select(Text));

    /// <summary>
    /// The invariant culture keeps the decimal point on any machine; 1/30 becomes 0.033.
    /// </summary>
    private static string Text(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);
}
