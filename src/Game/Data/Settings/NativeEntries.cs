using System.Globalization;

namespace Fivelane.Game;

/// <summary>What the device, or whoever speaks for it, may have the game do to the player's data.</summary>
public static class NativeEntries
{
    extension(NativeUtils native)
    {
        /// <summary>Gives the player an item.</summary>
        /// <param name="grant">where it comes from, the item and how many, as "1|12|30"</param>
        /// <exception cref="FormatException">nothing was given</exception>
        public void sendPrize(string grant)
        {
            if (grant.Split('|') is not [var scene, var item, var count, ..]) throw new FormatException($"\"{grant}\" grants nothing");
            var (from, id, amount) = (Number(scene), Number(item), Number(count));
            Log.Message($"sendPrize --->Prize_Scence={from},Prize_ID={id}Prize_Count={amount}");
            PropUtil.addProp(id, amount);
        }
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
