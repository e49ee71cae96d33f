namespace Content.Kit;

/// <summary>Things that show the game's own values.</summary>
public static class Values
{
    /// <summary>One of a quest's stars, lit once it is won.</summary>
    public static ImageArray Star(EngineObject parent, int index, float size = 28)
    {
        var star = Ui.Image<ImageArray>(parent).Named("Star").Size(size, size);
        star.Images = [Skin.Of(Emblem.Star_Empty), Skin.Of(Emblem.Star)];
        star.Sprite = star.Images[0];
        return star.Shows(ParameterTypes.QUEST_BONUSOBJECTIVE_STATE, index);
    }

    /// <summary>What wins a star in a quest, and what one gets for it.</summary>
    public static RowLayout Mission(EngineObject parent, int index)
    {
        var line = Ui.Line(parent);
        Star(line, index, 26);
        var text = Ui.Text(line, "").Grow().Shows(ParameterTypes.QUEST_BONUSOBJECTIVE, index);
        Ui.Picture(line).Size(32, 32).GameObject.Add<MissionReward>().Mission = text.Get<GameParameter>();
        return line;
    }

    /// <summary>Writes onto a tag whom the quest lets in. It hides where everybody may go.</summary>
    public static void WhoMayGo(RowLayout tag)
    {
        tag.Shows(ParameterTypes.OBSOLETE_QUEST_IS_UNIT_ENTRYCONDITION);
        Ui.Word(tag).Shows(ParameterTypes.QUEST_UNIT_ENTRYCONDITION, 1);
    }

    /// <summary>What the skill does that is bound around it, in one line.</summary>
    public static Label SkillEffect(EngineObject parent, TextLook look = TextLook.Small)
    {
        var text = Ui.Text(parent, "", look).Named("Effect");
        text.GameObject.Add<SkillEffects>().Text = text;
        return text;
    }

    /// <summary>The one way on from a screen about a quest, with what it costs.</summary>
    public static VIDA_Button Onward(EngineObject parent, string text)
    {
        var button = Ui.Button(parent, "", ButtonKind.Yolk, ButtonSize.Main).Size(276, 92);
        var words = Ui.Stack(button, 2);
        Ui.Text(words, text, TextLook.Title).Wrap = false;
        Ui.Word(Stamina(words, 26), "sys.QUEST_STAMINA_COST", TextLook.Number);
        Ui.Icon(button, Sign.Next, 30).Color = Skin.Ink;
        return button;
    }

    /// <summary>A cup, and how much stamina the quest costs that is bound around it.</summary>
    public static StaminaCost Stamina(EngineObject parent, float cup)
    {
        var cost = Ui.Line(parent, 6).GameObject.Add<StaminaCost>();
        Ui.Icon(cost, Emblem.Cup, cup);
        Ui.Word(cost, "0", TextLook.Number).Shows(ParameterTypes.QUEST_STAMINA);
        return cost;
    }

    /// <summary>What the player has, at the upper right of a screen: stamina, gold and gems. Answers the plate of the stamina.</summary>
    public static Component Purse(Component screen)
    {
        var line = Ui.Line(screen, 16, Align.MiddleRight).Named("Purse");
        line.Transform.SetParent(screen.Transform, false);
        line.Place(Align.UpperRight, -24, -14, 560, 46);
        var stamina = Plate(line, Emblem.Cup, 150);
        Ui.Text(stamina, "0", TextLook.Number).Shows(ParameterTypes.GLOBAL_PLAYER_STAMINA);
        Ui.Text(stamina, "/", TextLook.Number).Color = Skin.Line;
        Ui.Text(stamina, "0", TextLook.Number).Shows(ParameterTypes.GLOBAL_PLAYER_STAMINAMAX).Color = Skin.Line;
        Ui.Text<CountingText>(Plate(line, Emblem.Coin, 140), "0", TextLook.Number).Shows(ParameterTypes.GLOBAL_PLAYER_GOLD).Wrap = false;
        Ui.Text<CountingText>(Plate(line, Emblem.Gem, 130), "0", TextLook.Number).Shows(ParameterTypes.GLOBAL_PLAYER_COIN).Wrap = false;
        return stamina;

        static Component Plate(EngineObject line, Emblem sign, float width)
        {
            var plate = Ui.Panel(line, Kit.Plate.Dark, 0).Size(width, 36).Named(sign.ToString());
            var inside = Ui.Line(plate, 1).Cover(34, 0, 10, 0);
            Ui.Icon(plate, sign, 38).Place(Align.MiddleLeft, -10, 0, 38, 38);
            return inside;
        }
    }
}
