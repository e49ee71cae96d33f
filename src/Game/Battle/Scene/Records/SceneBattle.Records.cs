namespace VIDA;

public partial class SceneBattle
{
    [Wire]
    public partial class MultiPlayRecvData
    {
        public string qst = "quest";
        public int sq;
        public int h;
        public int b;
        public int pidx;
        public int pid;
        public int uid;
        public int[] c;
        public int[] u;
        public string[] s;
        public string[] i;
        public int[] gx;
        public int[] gy;
        public int[] ul;
        public int[] d;
        public float[] x;
        public float[] z;
        public float[] r;
        public int[] dm;
    }
}
