/*
 * Carries the data of one achievement, with pk outside and everything else in the nested Fields.
 */
namespace VIDA;

public partial class JSON_AchievementParam
{
    public int pk;
    public Fields fields;

    public partial class Fields
    {
        public int id;
        public string iname;
        public string ios;
        public string googleplay;
    }
}
