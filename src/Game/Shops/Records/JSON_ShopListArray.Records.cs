/*
 * Declares the entries of JSON_ShopListArray.shops, each with its own info and unlock records
 * nested inside.
 */
namespace VIDA;

public partial class JSON_ShopListArray
{
    [Wire]
    public partial class Shops
    {
        public int id;
        /// <summary>
        /// Shop countdowns compare the start of this name, case included, with their list of shops
        /// that hide their end.
        /// </summary>
        public string gname;
        public string gtype;
        public long yymmddhhmm;
        public string created_at;
        public string update_at;
        public JSON_ShopListInfo info;
        public long start;
        /// <summary>
        /// In seconds on the server's clock; the countdowns show nothing for 0.
        /// </summary>
        public long end;
        public JSON_UnlockInfo unlock;

        [Wire]
        public partial class JSON_ShopListInfo
        {
            public string rare;
            [Words] public string title;
            public int portlv;
            public int unlock;
            public string msg;

            [Wire]
            public partial class JSON_ShopListInfoCost
            {
            }
        }

        [Wire]
        public partial class JSON_UnlockInfo
        {
            public int flg;
            public string message;
        }
    }
}
