namespace Content.Kit;

/// <summary>One-colour signs.</summary>
public enum Sign
{
    Sword, Shield, Boot, Bag, Spark, Flag, Eye, Home, Quest, Unit, Party, Kiln, Shop, Guild, Tower, Mail, Mission, News, Gift, Gear,
    Back, Next, Turn_Left, Turn_Right, Up, Down, Plus, Check, X, Lock, Star, Burst, Crown, Heart, Target, Steps, Swap, Cup, Book, Chat, Speed, Clock, Auto, Menu, Link,
    Anvil, Fire, Water, Wind, Thunder, Shine, Dark,
}

/// <summary>Signs with colours of their own.</summary>
public enum Emblem
{
    Coin, Gem, Cup, Pip, Pip_Empty, Star, Star_Empty,
    Element_Fire, Element_Water, Element_Wind, Element_Thunder, Element_Shine, Element_Dark, Element_None,
}

/// <summary>What a text is for. Its ground decides whether it is dark or light.</summary>
public enum TextLook
{
    Body,
    Strong,
    Secondary,
    Small,
    Heading,
    Name,
    Title,
    Number,
    KeyNumber,
}

/// <summary>What pressing does: yolk is the one next step on a screen, cobalt leads elsewhere.</summary>
public enum ButtonKind
{
    Plain,
    Yolk,
    Cobalt,
    Danger,
    Good,
}

public enum ButtonSize
{
    Normal,
    Main,
    Small,
}

/// <summary>Plates that hold other things.</summary>
public enum Plate
{
    /// <summary>Nothing is drawn.</summary>
    None,
    Card,
    Inset,
    Flat,
    Row,
    Row_Chosen,
    Dark,
    Dark_Light,
    Window,
    Title,
}

public enum GaugeKind
{
    Health,
    Half,
    Low,
    Jewel,
    Experience,
}
