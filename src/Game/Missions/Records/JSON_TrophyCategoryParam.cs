/*
 * One mission category; its flags come as integers and its begin and end as text.
 */
namespace VIDA;

[Wire]
public partial class JSON_TrophyCategoryParam
{
    public string iname;
    public string name;
    public int hash_code;
    public int category;
    public int is_not_pull;
    public int day_reset;
    public int bgnr;
    public string begin_at;
    public string end_at;
    public string linked_quest;
    public string banner;
}
