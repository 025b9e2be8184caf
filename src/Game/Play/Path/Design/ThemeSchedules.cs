namespace Fivelane.Game;

/// <summary>When each world changes its theme.</summary>
static class ThemeSchedules
{
    /// <summary>
    /// World | row>theme features; ... A line without a number goes on with the world above, "=" repeats the features of the
    /// change before. Tr trees, Tw towers, AG other ground, Py pyramids, Pa palms, Sl slashers instead of hammers, Bu buildings,
    /// FL flood lights, AP other palms, Te teslas; effects: FG film grain, Re retro, GM green monitor, Co colour monitor.
    /// World 37 flickers, which weaker devices are spared.
    /// </summary>
    const string Table = """
             1 | 0>1; 110>2; 212>3 Tr; 317>6; 420>1
             2 | 0>2; 123>5 Tw AG; 306>4; 551>2
             3 | 0>3 Tr; 153>6 Sl; 275>6; 420>2; 554>3 Tr; 691>5 Tw AG
             4 | 0>4; 236>7; 475>2; 598>6; 724>7; 850>4
             5 | 0>5 Tw AG
             6 | 0>8 Sl Bu FL FG; 75>9 Sl Bu FL; 221>8 Sl Bu FL FG; 347>9 Bu FL; 356>8 Bu FL FG; 366>9 Bu FL; 809>6 Sl Bu FL; 956>9 Bu FL
             7 | 0>10 Pa Sl Bu AP Te Re; 388>11 Pa Bu AP Te Re; 517>11 Pa Bu GM AP Te; 644>10 Pa Bu AP Te Re
             8 | 0>14 Tr Pa Sl AP; 103>12 Tr Pa AP; 354>13 Pa AP Te; 582>14 Tr Pa Sl AP; 641>12 Tr Pa AP Te; 769>13 Tr Pa Sl AP
             9 | 0>15 Py Pa Sl Bu AP; 277>16 Py Pa Bu Co AP; 486>15 Tw Pa Bu AP; 737>17 Pa AP Te; 909>15 Pa Bu AP
            10 | 0>18 Pa Sl Bu AP; 138>19 Pa Sl Bu FL; 274>21 Pa Bu AP; 551>18 Pa Sl Bu FL AP; 831>20 Pa Sl Bu AP; 971>18 Pa Bu AP
            11 | 0>22 Tr Pa Sl AP; 196>23 Tr Pa Sl; 327>23 =; 590>22 =; 727>22 =; 862>23 =
            12 | 0>24 Tr Pa Sl AP; 180>24 =; 332>24 =; 552>24 =; 840>24 =
            13 | 0>6; 166>2; 292>6; 398>2; 479>6
            14 | 0>25 Pa Sl AP; 160>26 =; 412>25 =; 666>26 =; 918>25 =
            15 | 0>27 Sl; 134>28 =; 397>27 =; 529>28 =; 921>27 =
            16 | 0>29 Pa Sl Bu AP; 197>29 Pa Sl Bu FL; 345>3 Tr; 510>29 Pa Sl Bu FL AP; 725>3 Tr; 897>29 Pa Bu AP
            17 | 0>30 Sl; 168>31 =; 336>30 =; 546>31 =; 807>30 =; 952>31 =
            18 | 0>32 Py Sl; 126>33 Tr Sl; 354>32 Py Sl; 472>33 Tr Py Sl; 582>32 Py Sl
            19 | 0>36 Sl; 167>34 =; 308>35 =; 451>36 =; 572>35 =; 719>34 =; 854>36 =
            20 | 0>35 Sl; 135>36 =; 253>34 =; 373>35 =; 475>34 =; 590>36 =; 709>35 =
            21 | 0>38 Sl; 282>37 =; 440>38 =; 601>37 =; 761>38 =; 921>37 =
            22 | 0>37 Sl; 282>38 =; 440>37 =; 601>38 =; 761>37 =; 921>38 =
            23 | 0>39 Sl; 141>40 =; 281>39 =; 431>40 =; 571>39 =; 716>40 =; 850>39 =; 1000>40 =
            24 | 0>40 Sl; 141>39 =; 281>40 =; 431>39 =; 571>40 =; 716>39 =; 850>40 =; 1000>39 =
            25 | 0>41 Sl; 188>42 =; 327>41 =; 451>42 =; 574>41 =; 750>42 =; 825>41 =; 982>42 =
            26 | 0>43 Sl; 140>44 =; 294>43 =; 427>44 =; 598>43 =; 759>44 =; 885>43 =; 1000>44 =
            27 | 0>42 Sl; 156>41 =; 352>42 =; 444>41 =; 513>42 =; 705>41 =; 859>42 =; 975>41 =
            28 | 0>45 Sl; 103>45 =; 558>46 =; 885>45 =; 1000>45 =
            29 | 0>44 Sl; 168>43 =; 294>44 =; 411>43 =; 641>44 =; 791>43 =; 874>44 =; 1009>43 =
            30 | 0>47 Sl; 121>48 =; 264>49 =; 411>47 =; 539>48 =; 796>49 =; 1000>47 =
            31 | 0>49 Sl; 121>48 =; 411>49 =; 556>47 =; 700>49 =
            32 | 0>50 Sl; 295>51 =; 360>50 =; 321>50 =; 693>51 =; 776>50 =; 990>50 =
            33 | 0>46 Sl; 321>45 =
            34 | 0>52 AG Sl; 145>53 =; 288>52 =; 432>53 =; 714>52 =
            35 | 0>52 AG Sl; 162>53 =; 327>52 =; 401>53 =; 557>52 =
            36 | 0>54; 145>2; 238>16; 339>54
            37 | 0>57 Py Pa Sl Bu AP Re; 141>56 =; 144>55 =; 147>56 =; 150>55 =; 153>56 =; 157>55 =; 159>56 =; 161>55 =; 164>56 =; 167>55 =
               | 170>56 =; 173>55 =; 176>56 =; 179>55 =; 193>56 =; 256>55 =; 291>56 =; 302>55 =; 326>56 =; 330>55 =; 334>56 =; 339>55 =
               | 398>56 =; 401>55 =; 418>56 =; 556>55 =; 628>56 =; 660>55 =; 695>56 =; 730>55 =; 772>56 =; 834>57 Py Pa Sl Bu AP
        37 low | 0>57 Py Pa Sl Bu AP Re; 141>56 =; 256>55 =; 398>56 =; 628>55 =; 772>56 =; 834>57 Py Pa Sl Bu AP
            38 | 0>51 Sl; 186>50 =; 414>51 =; 527>50 =
            39 | 0>55 Py Pa Sl Bu AP Re; 56>56 =; 252>55 =; 368>57 =
            40 | 0>58 AG Sl; 133>59 =; 256>58 =; 478>59 =; 621>58 =; 844>59 =; 1003>58 =
            41 | 0>59 AG Sl; 174>58 =; 290>59 =; 468>58 =; 651>59 =
            42 | 0>60 Sl; 140>61 =; 415>60 =; 676>61 =; 991>60 =
            43 | 0>61 Sl
            44 | 0>62 Sl; 142>63 =; 437>62 =; 734>63 =; 871>62 =
            45 | 0>63 Sl; 98>62 =; 310>63 =
            46 | 0>64 Sl; 184>65 =; 366>64 =; 563>66 =; 808>65 =; 1191>64 =
            47 | 0>67 Sl; 164>50 =; 258>65 =; 523>64 =; 762>65 =; 969>67 =
            48 | 0>69 Sl; 256>70 =; 440>68 =; 602>70 =; 779>68 =; 955>69 =; 1235>70 =
            49 | 0>71 Sl; 186>65 =; 361>69 =; 602>71 =; 784>67 =; 952>71 =
            50 | 0>72 Sl; 179>33 Tr Sl; 319>15 Py Pa Sl Bu AP; 467>72 Sl; 553>72 =; 624>60 =; 769>57 Py Pa Sl Bu AP Re; 825>34 Sl; 916>73 =
               | 1010>72 =
            51 | 0>73 Sl; 319>18 Pa Sl Bu AP; 484>72 Sl; 643>73 Py Pa Sl Bu AP Re
            52 | 0>74 Sl; 284>75 =; 643>75 =; 751>22 Tr Pa Sl AP; 970>74 Sl
            53 | 0>75 Sl
        """;

    static readonly Dictionary<string, ThemeFeatures> codes = new()
    {
        ["Tr"] = ThemeFeatures.Trees, ["Tw"] = ThemeFeatures.Towers, ["AG"] = ThemeFeatures.AltGround, ["Py"] = ThemeFeatures.Pyramids,
        ["Pa"] = ThemeFeatures.PalmTrees, ["Sl"] = ThemeFeatures.Slashers, ["Bu"] = ThemeFeatures.Buildings, ["FL"] = ThemeFeatures.FloodLights,
        ["FG"] = ThemeFeatures.FilmGrain, ["AP"] = ThemeFeatures.AltPalmTrees, ["Te"] = ThemeFeatures.Teslas, ["Re"] = ThemeFeatures.Retro,
        ["GM"] = ThemeFeatures.GreenMonitor, ["Co"] = ThemeFeatures.ColorMonitor,
    };

    /// <summary>The schedules of all worlds, by world index.</summary>
    public static WorldThemeSchedule[] Create(bool highQuality)
    {
        var worlds = new SortedDictionary<int, List<ThemeChange>>();
        List<ThemeChange> changes = [];
        foreach (string line in Table.Split('\n'))
        {
            string[] halves = line.Split('|', StringSplitOptions.TrimEntries);
            string[] heading = halves[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (heading.Length > 0)
            {
                changes = [];
                if (heading.Length == 1 || !highQuality) worlds[int.Parse(heading[0])] = changes;
            }
            foreach (string change in halves[1].Split("; ")) changes.Add(Read(change, changes));
        }
        return [.. worlds.Values.Select(c => new WorldThemeSchedule([.. c]))];
    }

    static ThemeChange Read(string text, List<ThemeChange> before)
    {
        string[] words = text.Split(' ');
        string[] place = words[0].Split('>');
        var features = ThemeFeatures.None;
        foreach (string code in words.AsSpan(1)) features |= code == "=" ? before[^1].features : codes[code];
        return new ThemeChange(int.Parse(place[0]), int.Parse(place[1]), features);
    }
}
