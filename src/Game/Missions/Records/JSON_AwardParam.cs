/*
 * One award as the tables give it; start_at is still text, not a date.
 */
namespace VIDA;

[Wire]
public partial class JSON_AwardParam
{
    public int id;
    public string iname;
    public string name;
    public string expr;
    public string icon;
    public string bg;
    public string txt_img;
    public string start_at;
    public int grade;
    public int tab;
}
