using Art.Monsters;

namespace Art.Figures;

/// <summary>The table from which the game learns what everybody is made of.</summary>
internal static class Database
{
    private static readonly string[] Columns =
        ["ID", "JOB", "BODY", "BODY_TEXTURE", "BODY_ATTACHMENT", "HEAD", "HEAD_ATTACHMENT", "HAIR", "HAIR_COLOR1", "HAIR_COLOR2",
            "PREFIX", "MOVABLE", "TOOL"];

    /// <summary>How the conditions of units show; what comes first is shown first.</summary>
    private const string Conditions = """
        ID	COLOR	ANIMATION	EFFECT	TARGET	TARGET_BIGUNIT	EFFECT_BIGUNIT
        Stone	150,150,165	cmn_freeze0	root	Bip001	Bip001	
        Freeze	130,210,255	cmn_freeze0	frost	Bip001	Bip001	
        Sleep	140,160,255,90	cmn_groggy0	sleep	Bip001 Head	Top	
        GoodSleep	140,160,255,90	cmn_groggy0	sleep	Bip001 Head	Top	
        Stun	255,220,120,90	cmn_groggy0	stun	Bip001 Head	Top	
        Paralysed	255,230,110,90	cmn_groggy0	paralysed	Bip001 Spine1	Body	
        Stop	150,170,220,90		slow	Bip001 Spine1	Body	
        Charm	255,150,190,90		charm	Bip001 Head	Top	
        Berserk	255,110,80,90		berserk	Bip001 Spine1	Body	
        Rage	255,110,80,90		berserk	Bip001 Spine1	Body	
        Poison	190,110,230,90		poison	Bip001 Head	Top	
        Slip	230,100,110,90		bleed	Bip001 Spine1	Body	
        Bomb	255,140,70,90		fuse	Bip001 Head	Top	
        Blindness	90,80,120,90		blind	Bip001 Head	Top	
        DisableMove	120,170,110,90		root	Bip001	Bip001	
        DisableSkill	150,160,190,90		silence	Bip001 Head	Top	
        DisableAttack	150,160,190,90		silence	Bip001 Head	Top	
        DeathSentence	120,60,160,90		doom	Bip001 Head	Top	
        Zombie	130,170,120,90		doom	Bip001 Spine1	Body	
        Slow	150,160,190,90		slow	Bip001 Spine1	Body	
        Donsoku	150,160,190,90		slow	Bip001	Bip001	
        Fast	140,235,190,90		fast	Bip001 Spine1	Body	
        AutoHeal	150,240,180,90		regeneration	Bip001 Spine1	Body	

        """;

    [Makes("Data", "Monsters")]
    public static void Make(Output to)
    {
        var rows = new List<string[]> { Columns };
        foreach (var look in Cast.All)
        {
            string hat = look.Hat != Hat.None || look.Beard != Beard.None || look.Monocle || look.Feather is not null ? look.Id
                : "";
            string hair = look.Cut == Cut.Bald ? "" : look.Id;
            // Without a job people wear the clothes of their first one.
            foreach (string job in look.Jobs.Append("none").Concat(look.Costumes.Select(static costume => costume.Name)))
                rows.Add([look.Id, job, $"{look.Id}_{(job == "none" ? look.Jobs.FirstOrDefault("none") : job)}", "", "", look.Id,
                    hat, hair,
                    Color(look.Hair), Color(Hair.Tips(look.Hair)), look.Id, "1", job == look.Jobs.FirstOrDefault() ? look.Tool : ""]);
        }
        foreach (var creature in Creatures.All.Concat(Things.All))
        {
            rows.Add([creature.Id, "none", "Creatures/" + creature.Id, "", "", "", "", "", "", "", creature.Id, creature.Stays
                ? "0" : "1", ""]);
            if (creature.Broken is not null) rows.Add([creature.Id, "broken", $"Creatures/{creature.Id}_broken", "", "", "", "",
                "", "", "", creature.Id, "0", ""]);
        }
        to.Write("badstatus.txt", Conditions);
        to.Write("CHDB.txt", string.Concat(rows.Select(static row => string.Join('\t', row) + "\n")));
    }

    private static string Color(uint rgb) => $"{rgb >> 16 & 255},{rgb >> 8 & 255},{rgb & 255}";
}
