namespace VIDA;

/// <summary>What the server knows of summons and tells nobody as a whole: the offers, and what each draws from.</summary>
public class JSON_SummonTables
{
    public const string Path = "Data/SummonTables";

    /// <summary>Offers of the same name are the steps of one summon, in their order.</summary>
    public Offer[] offers = [];

    public Lot[] lots = [];

    public class Offer
    {
        /// <summary>As much as is the same for every player.</summary>
        public Json_GachaParam gacha;

        public string pool;

        /// <summary>Those that come more often. The tab may show others besides.</summary>
        public string[] featured;

        /// <summary>The rarity, from 0, that one of the results has at least.</summary>
        public int sure;

        /// <summary>How often a player may summon here; 0 for no end.</summary>
        public int limit;

        /// <summary>The limit begins anew each day.</summary>
        public bool daily;

        /// <summary>How many draws a player may look at before one has to be kept.</summary>
        public int redraws;

        /// <summary>Only for players who are in their opening, and on no list.</summary>
        public bool opening;

        /// <summary>For <see cref="FlowNode_ExecGacha"/>, and on no list.</summary>
        public bool little;

        /// <summary>The summon runs in rounds of so many days; 0 for one that is always there.</summary>
        public int days;
    }

    /// <summary>One thing that a pool can give.</summary>
    public class Lot
    {
        public string pool;
        public string type;
        public string iname;
        public int num;
        public int rare;
        public int weight;
    }
}
