/** Provinces, their cities, and the cities' districts, by their official codes. One city has no districts. */
const table: Record<string, Record<string, string>> = {
  '11 北京': { '1101 北京': '01 东城,02 西城,05 朝阳,08 海淀,12 通州' },
  '31 上海': { '3101 上海': '01 黄浦,04 徐汇,06 静安,15 浦东' },
  '32 江苏': { '3201 南京': '02 玄武,04 建邺,06 鼓楼', '3205 苏州': '05 虎丘,06 吴中,08 姑苏' },
  '33 浙江': { '3301 杭州': '02 上城,06 西湖,08 滨江', '3302 宁波': '03 海曙,05 江北,12 鄞州' },
  '37 山东': { '3701 济南': '02 历下,03 市中,12 历城', '3702 青岛': '02 市南,03 市北,12 崂山' },
  '42 湖北': { '4201 武汉': '02 江岸,06 武昌,11 洪山', '4205 宜昌': '02 西陵,03 伍家岗' },
  '43 湖南': { '4301 长沙': '02 芙蓉,04 岳麓,05 开福', '4303 湘潭': '02 雨湖,04 岳塘' },
  '44 广东': { '4401 广州': '03 荔湾,04 越秀,06 天河', '4403 深圳': '03 福田,04 罗湖,05 南山', '4419 东莞': '' },
  '50 重庆': { '5001 重庆': '03 渝中,06 沙坪坝,07 九龙坡' },
  '51 四川': { '5101 成都': '04 锦江,05 青羊,07 武侯', '5107 绵阳': '03 涪城,04 游仙' },
  '61 陕西': { '6101 西安': '02 新城,04 莲湖,13 雁塔' },
}

const area = (text: string, before = '') => {
  const [code, shortName] = text.split(' ') as [string, string]
  return { areaCode: Number((before + code).padEnd(6, '0')), shortName }
}

export const areas = Object.entries(table).map(([province, cities]) => ({
  ...area(province),
  childList: Object.entries(cities).map(([city, districts]) => ({
    ...area(city),
    childList: districts ? districts.split(',').map((district) => area(district, city.slice(0, 4))) : [],
  })),
}))
