/*
 * Draws square icons of items, gear, jobs, heirlooms, abilities and creatures, and hands them to
 * an Output under their names. The public For methods walk the tables and get a draft from Goods
 * or from a creature; Take, or Draw by name for items, turns it into a bitmap. Both end in the
 * Draw that takes a draft, so icons share one view. Bitmaps are disposed right after Picture
 * returns, so it must be done with them by then.
 */
using Art.Figures;
using Art.Monsters;
using SkiaSharp;

namespace Art.Portraits;

/// <summary>Icons of everything that is no person.</summary>
internal static class IconMaker
{
    /// <summary>
    /// Elements in Goods.All use this prefix as well; Draw looks among the units first.
    /// </summary>
    private const string ShardOf = "it_shard_";

    [Makes("ItemIcon", "Figures", "Motion")]
    public static void ForItems(Output to)
    {
        foreach (string name in Goods.All.Select(static one => one.Name).Concat(Cast.Units.Select(static unit => ShardOf + unit.Id)))
        {
            using var picture = Draw(name, 160);
            to.Picture(name, picture);
        }
    }

    [Makes("ArtiIcon", "Figures")]
    public static void ForGear(Output to)
    {
        var weapons = Items.Sets.Where(static set => set.Name.StartsWith("af_"))
            .Select(static set => (set.Name, (Func<Draft>)(() => Goods.Tools(set.Right, set.Left))));
        foreach (var (name, make) in weapons.Concat(Goods.Keepsakes))
        {
            // Make runs once for each picture, so the whole thing and the piece don't work on the
            // same mesh.
            Take(to, name, make(), 192);
            Take(to, "it_piece_" + name, Goods.Piece(make()), 160);
        }
    }

    [Makes("JobIcon", "Figures")]
    public static void ForJobs(Output to) => OfTools(to, 96);

    [Makes("JobIconM", "Figures")]
    public static void ForJobsLarge(Output to) => OfTools(to, 192);

    [Makes("TruthEquipmentIcon", "Figures")]
    public static void ForHeirlooms(Output to)
    {
        foreach (var unit in Cast.Units) Take(to, unit.Id, Goods.Heirloom(unit), 192);
    }

    [Makes("AbilityIcon", "Figures", "Monsters", "Maps")]
    public static void ForAbilities(Output to)
    {
        OfTools(to, 128);
        foreach (string other in (string[])["sweeper", "foreman"]) Take(to, other, Goods.Tools("broom", ""), 128);
        foreach (string other in (string[])["clerk", "registrar"]) Take(to, other, Goods.Tools("", "ledger"), 128);
        Take(to, "pair", Goods.Tools("bell", "crossbow"), 128);
        foreach (var creature in Creatures.All) Take(to, creature.Id, creature.Make(), 128);
    }

    private static void OfTools(Output to, int size)
    {
        // A job's Tool is the name of a set, looked up in Items.Sets.
        foreach (var job in Jobs.All) Take(to, job.Name, Goods.Tools(job.Tool), size);
        foreach (string other in (string[])["none", "small"]) Take(to, other, Goods.Tools("", "ledger"), size);
    }

    /// <summary>Something that lies in bags, by its name.</summary>
    public static SKBitmap Draw(string name, int size)
    {
        var unit = Cast.Units.FirstOrDefault(one => name == ShardOf + one.Id);
        if (unit is null) return Draw(Goods.All.First(one => one.Name == name).Make(), size);
        // Whose tile it was shows in what is left of the picture on it: colors alone wouldn't tell so many people apart.
        uint glaze = Forms.Mixed(unit.Coat, Vector3.One, .35f);
        // Not disposed here, because it is drawn on and returned; the caller owns it.
        var shard = Draw(Goods.Shard(glaze, glaze), size);
        // Multiplying first keeps the whole-number division from giving zero: 160 asks for a head
        // of 128, placed at 24 and 32.
        using var head = PortraitMaker.HeadOf(unit, size * 4 / 5);
        using var canvas = new SKCanvas(shard);
        // SrcATop paints only where the tile already has pixels, so the face is cut off along the
        // broken edge.
        using var onTile = new SKPaint { BlendMode = SKBlendMode.SrcATop };
        using var face = SKImage.FromBitmap(head);
        canvas.DrawImage(face, size * .15f, size * .2f, new SKSamplingOptions(SKFilterMode.Linear), onTile);
        return shard;
    }

    public static SKBitmap Draw(Draft thing, int size)
    {
        var model = new Model(thing.CloseOutline());
        return Studio.Draw(model, size, size, View.Around(model, 1, 24, 180 - 16));
    }

    private static void Take(Output to, string name, Draft thing, int size)
    {
        using var picture = Draw(thing, size);
        to.Picture(name, picture);
    }
}
