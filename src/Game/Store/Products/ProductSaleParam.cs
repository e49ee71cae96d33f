/*
 * Turns a raw sale row into a sale entry with a purchase condition attached. The plain Deserialize
 * copies the row; the overload with a language calls it first and localizes Name afterwards,
 * because the lookup key is built from the ProductId that the copy sets.
 */
using System.Globalization;

namespace VIDA;

/// <summary>A lasting sale of a product, and how often a player may profit by it.</summary>
public class ProductSaleParam
{
    public string localizedNameID = "", localizedDescriptionID = "";
    public string ProductId = "", Platform = "", Name = "", Description = "";
    public int AdditionalFreeCoin;
    public Constrict Condition;

    public bool Deserialize(JSON_ProductSaleParam? json)
    {
        // A null json or null fields returns false before any assignment, so the entry keeps its
        // earlier values.
        if (json?.fields is not { } row) return false;
        ProductId = row.product_id;
        Platform = row.platform;
        Name = row.name;
        Description = row.description;
        (AdditionalFreeCoin, Condition) = (row.additional_free_coin, new((Constrict.Type)row.condition_type, row.condition_value));
        return true;
    }

    public bool Deserialize(string language, JSON_ProductSaleParam? json)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public void localizeFields(string language)
    {
        init();
        Name = LocalizedText.UlmyGet(language, GameUtility.LocalisedProductSaleFileName, localizedNameID);
    }

    private void init()
    {
        localizedNameID = GetType().GenerateLocalizedID(ProductId, "NAME");
        localizedDescriptionID = GetType().GenerateLocalizedID(ProductId, "DESC");
    }

    public readonly record struct Constrict(Constrict.Type type, string value)
    {
        /// <summary>
        /// The row's condition_type is cast straight to this, so the numbers must match the data.
        /// </summary>
        public enum Type
        {
            None = 0,
            TimesAMonth = 1,
        }

        /// <summary>
        /// Parsed anew at each read. The float style accepts "1e2" as 100; a text that is empty or
        /// not a number throws.
        /// </summary>
        public int valueInt => int.Parse(value, NumberStyles.Float, CultureInfo.CurrentCulture);
    }
}

public class JSON_ProductSaleParam
{
    public int pk;
    public Fields? fields;

    public class Fields
    {
        public int id;
        public string product_id;
        public string platform;
        public string name;
        public string description;
        public int additional_free_coin;
        public int condition_type;
        public string condition_value;
    }
}
